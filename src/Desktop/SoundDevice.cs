using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Raylib_cs;

namespace Ironwake.Desktop;

/// <summary>
/// Plays the game's mix on the machine's sound device. Without one the game runs on in silence.
/// </summary>
public sealed class SoundDevice : IDisposable
{
    // The device's thread calls a static method; this is where it finds its mixer.
    private static SoundMixer? _mixer;

    private readonly AudioStream _stream;
    private readonly bool _isOpen;

    /// <summary>Opens the device and starts to play.</summary>
    public unsafe SoundDevice(SoundMixer mixer)
    {
        ConsoleLog.Quietly(Raylib.InitAudioDevice);
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Warning("No sound device: the game is silent.");
            return;
        }

        _isOpen = true;
        _mixer = mixer;
        mixer.IsHeard = true;
        _stream = Raylib.LoadAudioStream(SoundMixer.SampleRate, sampleSize: 32, channels: 2);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
    }

    public void Dispose()
    {
        if (!_isOpen)
            return;
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
        _mixer = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void Fill(void* buffer, uint frames)
    {
        Span<float> stereo = new(buffer, (int)frames * 2);
        try
        {
            _mixer?.Read(stereo);
        }
        catch (Exception exception)
        {
            // An exception must not reach the device's thread: it would end the program.
            stereo.Clear();
            _mixer = null;
            Log.Exception(exception, nameof(SoundDevice));
        }
    }
}
