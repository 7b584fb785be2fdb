using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text;

namespace Ironwake.Engine.Text;

/// <summary>
/// Reads the files of the typeface Inter out of the package assembly that the engine carries as a resource. The
/// assembly is never loaded.
/// </summary>
internal static class InterFiles
{
    private const string Carrier = "Inter";
    private const string Bundle = "!AvaloniaResources";

    /// <summary>The font files by name, such as "Inter-Bold".</summary>
    public static unsafe IEnumerable<(string Name, byte[] Data)> Read()
    {
        using Stream assembly = typeof(InterFiles).Assembly.GetManifestResourceStream(Carrier)
            ?? throw new InvalidOperationException("The typeface is missing from the engine's assembly.");
        using PEReader file = new(assembly);
        BlobReader bundle = FindBundle(file);
        int length = bundle.ReadInt32();
        using UnmanagedMemoryStream stream = new(bundle.CurrentPointer, length);
        return ReadFonts(stream);
    }

    private static BlobReader FindBundle(PEReader file)
    {
        MetadataReader metadata = file.GetMetadataReader();
        foreach (ManifestResourceHandle handle in metadata.ManifestResources)
        {
            ManifestResource resource = metadata.GetManifestResource(handle);
            if (metadata.GetString(resource.Name) != Bundle)
                continue;

            int start = file.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress;
            BlobReader reader = file.GetSectionData(start).GetReader();
            reader.Offset = (int)resource.Offset;
            return reader;
        }

        throw new InvalidDataException("The typeface's assembly holds no fonts.");
    }

    /// <summary>The bundle: the length of the index; its version and count; path, offset and size of each file; the files.</summary>
    private static List<(string Name, byte[] Data)> ReadFonts(Stream stream)
    {
        using BinaryReader reader = new(stream, Encoding.UTF8);
        long filesStart = reader.ReadInt32() + sizeof(int);
        reader.ReadInt32();
        int count = reader.ReadInt32();
        List<(string Path, int Offset, int Size)> entries = [];
        for (int i = 0; i < count; i++)
            entries.Add((reader.ReadString(), reader.ReadInt32(), reader.ReadInt32()));

        List<(string Name, byte[] Data)> fonts = [];
        foreach ((string path, int offset, int size) in entries)
        {
            if (!path.EndsWith(".ttf", StringComparison.OrdinalIgnoreCase))
                continue;
            stream.Position = filesStart + offset;
            fonts.Add((Path.GetFileNameWithoutExtension(path), reader.ReadBytes(size)));
        }

        return fonts;
    }
}
