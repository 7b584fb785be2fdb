namespace Ironwake.Engine.Storage;

/// <summary>
/// The one folder for everything that lasts. Two copies of the game with different folders can run side by side.
/// </summary>
public sealed class PersistentFolder
{
    /// <summary>The environment variable that moves the folder.</summary>
    public const string Variable = "IRONWAKE_DATA";

    public PersistentFolder(string path)
    {
        Path = System.IO.Path.GetFullPath(path);
        Directory.CreateDirectory(Path);
    }

    public string Path { get; }

    /// <summary>The usual place for the user's data, which all copies of the game that they run have in common.</summary>
    /// <remarks>Only the path: where the user has no home, nothing can be made there.</remarks>
    public static string UserPath => System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Ironwake");

    /// <summary>The folder that the variable names, or else the user's.</summary>
    public static string DefaultPath => Environment.GetEnvironmentVariable(Variable) is { } moved && !string.IsNullOrWhiteSpace(moved) ? moved : UserPath;

    /// <summary>An empty folder of its own, for runs that leave nothing behind.</summary>
    public static PersistentFolder Temporary() => new(Directory.CreateTempSubdirectory("ironwake-").FullName);

    /// <summary>Throws what writing a file would throw, if the folder can't be written.</summary>
    /// <remarks>Another copy may do the same at the same moment, so the file has a name of its own.</remarks>
    public void TryOut() => File.Create(PathOf(System.IO.Path.GetRandomFileName()), bufferSize: 1, FileOptions.DeleteOnClose).Dispose();

    /// <summary>The path of a file in the folder. A name that would lead elsewhere is refused.</summary>
    public string PathOf(string fileName)
    {
        if (fileName is "" or "." or ".." || fileName.AsSpan().IndexOfAny("/\\:\0") >= 0)
            throw new ArgumentException($"\"{fileName}\" is no file name.", nameof(fileName));
        return System.IO.Path.Combine(Path, fileName);
    }
}
