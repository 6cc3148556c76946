using System.Buffers.Binary;
using Engine.Objects;
using Engine.Program;
using NVorbis;

namespace Engine.Sounds;

/// <summary>A sound that can be played. Its length is known at once; its data is loaded when it is needed.</summary>
public sealed class SoundClip : EngineObject
{
    readonly byte[] file;
    float[]? samples;
    Task? loading;

    public SoundClip(byte[] oggFile)
    {
        file = oggFile;
        // Opening the file properly takes milliseconds, and a game has a hundred of them. The first page names rate and
        // channels, the last one the number of samples up to its end.
        var head = oggFile.AsSpan().IndexOf("\x01vorbis"u8);
        var lastPage = oggFile.AsSpan().LastIndexOf("OggS"u8);
        if (head < 0 || lastPage < 0) throw new ArgumentException("This is no Ogg Vorbis file", nameof(oggFile));

        Channels = oggFile[head + 11];
        Rate = BinaryPrimitives.ReadInt32LittleEndian(oggFile.AsSpan(head + 12));
        Length = (float)BinaryPrimitives.ReadInt64LittleEndian(oggFile.AsSpan(lastPage + 6)) / Rate;
    }

    /// <summary>Seconds.</summary>
    public float Length { get; }
    public int Rate { get; }
    public int Channels { get; }

    public SoundState State => samples is not null ? SoundState.Loaded : loading is not null ? SoundState.Loading : SoundState.Unloaded;

    public void Load()
    {
        if (State != SoundState.Unloaded) return;

        loading = Task.Run(() =>
        {
            var read = Decode();
            MainThread.Post(() =>
            {
                // Unloaded meanwhile: then nobody wants the data any more.
                if (loading is null) return;
                samples = read;
                loading = null;
            });
        });
    }

    /// <summary>Lets go of the data. Sources that play it go on.</summary>
    public void Unload()
    {
        samples = null;
        loading = null;
    }

    /// <summary>Null while the data is not there.</summary>
    internal float[]? Samples => samples;

    float[] Decode()
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        var all = new float[reader.TotalSamples * reader.Channels];
        var filled = 0;
        while (filled < all.Length && reader.ReadSamples(all, filled, all.Length - filled) is > 0 and var count) filled += count;
        return all;
    }
}
