namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>A description that has been read and found playable. What costs time is still to come.</summary>
internal interface IRenderer
{
    /// <summary>The length in samples of one channel.</summary>
    int FrameCount { get; }

    int Channels { get; }

    short[] Render();
}
