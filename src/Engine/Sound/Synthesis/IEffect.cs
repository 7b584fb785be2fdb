namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Changes a whole recording. It remembers, so a loop can be sent through it a second time.</summary>
internal interface IEffect
{
    void Apply(Recording recording);
}
