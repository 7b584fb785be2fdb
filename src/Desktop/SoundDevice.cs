using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using SDL;
using static SDL.SDL3;

namespace Ironwake.Desktop;

/// <summary>Plays the game's mix on the machine's sound device. Without one the game runs on in silence.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private const int Channels = 2;
    private const int SamplesAtOnce = 1024 * Channels;

    // The device's thread calls a static method; this is where it finds its mixer.
    private static SoundMixer? _mixer;

    private readonly SDL_AudioStream* _stream;

    /// <summary>Opens the device and starts to play.</summary>
    public SoundDevice(SoundMixer mixer)
    {
        SilenceLinuxSound();
        SDL_AudioSpec format = new() { format = SDL_AUDIO_F32, channels = Channels, freq = SoundMixer.SampleRate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        if (_stream is null)
        {
            Log.Warning("No sound device: the game is silent.");
            return;
        }

        _mixer = mixer;
        mixer.IsHeard = true;
        SDL_ResumeAudioStreamDevice(_stream);
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(_stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        _mixer = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint unused, SDL_AudioStream* stream, int missingBytes, int totalBytes)
    {
        float* samples = stackalloc float[SamplesAtOnce];
        try
        {
            for (int missing = missingBytes / sizeof(float); missing > 0 && _mixer is { } mixer; missing -= SamplesAtOnce)
            {
                int count = Math.Min(missing, SamplesAtOnce);
                mixer.Read(new Span<float>(samples, count));
                SDL_PutAudioStreamData(stream, (nint)samples, count * sizeof(float));
            }
        }
        catch (Exception exception)
        {
            // An exception must not reach the device's thread: it would end the program.
            _mixer = null;
            Log.Exception(exception, nameof(SoundDevice));
        }
    }

    /// <summary>ALSA writes eight lines to standard error for each device that it tries in vain.</summary>
    private static void SilenceLinuxSound()
    {
        // The library is never freed: it would forget the handler.
        if (OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }
}
