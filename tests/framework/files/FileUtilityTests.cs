/*
 * Exercises FileUtility on real files: writing, moving, deleting, reading from a zip package and
 * joining paths. A location is a relative path plus a TargetDirectory, which leads to a folder of
 * the current run. Failed file operations do not throw in these tests; they show up as null or as
 * an entry in the run's error log.
 */
using System.IO.Compression;
using Palvane.Engine;
using Palvane.Utility;

namespace Framework.Tests.Files;

public sealed class FileUtilityTests : IDisposable
{
    private readonly FrameworkRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Files_are_written_moved_and_deleted()
    {
        const TargetDirectory Root = TargetDirectory.PersistentDataPath;
        // Creates the missing folders a and b on the way. The two bytes checked next are é in
        // UTF-8 with no byte order mark before them.
        FileUtility.WriteTextFile("a/b/c.txt", "é", Root);
        Assert.Equal([0xC3, 0xA9], File.ReadAllBytes(Path.Combine(Application.PersistentDataPath, "a/b/c.txt")));

        FileUtility.WriteTextFile("d.txt", "old", Root);
        FileUtility.MoveFile("a/b/c.txt", "d.txt", Root);
        Assert.Equal("old", FileUtility.ReadTextFile("d.txt", Root));
        Assert.Equal("Cannot move file to the occupied path.", _run.Errors.Last());

        FileUtility.MoveFile("a/b/c.txt", "x/e.txt", Root);
        // The source does not exist; the call must simply not throw.
        FileUtility.MoveFile("missing", "f.txt", Root);
        Assert.Equal("é", FileUtility.ReadTextFile("x/e.txt", Root));
        FileUtility.DeleteDirectory("x", Root);
        Assert.False(FileUtility.FileExists("x/e.txt", Root));
        Assert.Null(FileUtility.ReadBinaryFile("x/e.txt", Root));
    }

    [Fact]
    public void Failed_write_keeps_the_old_file_and_is_reported()
    {
        const TargetDirectory Root = TargetDirectory.PersistentDataPath;
        // A folder of the same name makes the write fail without any need to change permissions.
        FileUtility.CreateDirectory("taken", Root);
        FileUtility.WriteTextFile("taken", "text", Root);

        Assert.True(FileUtility.DirectoryExists("taken", Root));
        Assert.StartsWith("The file ", _run.Errors.Last());
    }

    [Fact]
    public void File_in_use_reads_as_missing()
    {
        const TargetDirectory Root = TargetDirectory.PersistentDataPath;
        FileUtility.WriteTextFile("used.txt", "text", Root);
        // FileShare.None keeps every other open out until this stream is disposed at the end of
        // the method.
        using var other = new FileStream(
            Path.Combine(Application.PersistentDataPath, "used.txt"),
            FileMode.Open,
            FileAccess.ReadWrite,
            FileShare.None
        );

        Assert.Null(FileUtility.ReadTextFile("used.txt", Root));
    }

    [Fact]
    public void Packaged_files_can_be_read_but_not_written()
    {
        var package = Path.Combine(Application.TemporaryCachePath, "package.zip");
        // The zip directory is written when the archive is disposed, so this block must end before
        // anything reads the package.
        using (var archive = ZipFile.Open(package, ZipArchiveMode.Create))
        {
            // In create mode one entry can be open at a time, so the writer is closed before the
            // next entry is made.
            using (var text = new StreamWriter(archive.CreateEntry("assets/Core/a.txt").Open()))
                text.Write("one\r\ntwo");
            archive.CreateEntry("assets/empty.txt");
        }
        Application.DataPath = package;

        Assert.Equal("one\ntwo\n", FileUtility.ReadTextFile("Core/a.txt", TargetDirectory.StreamingAssets));
        // Binary reading keeps the 3 + 2 + 3 = 8 stored bytes, while text reading turns \r\n into
        // \n and ends with a line break.
        Assert.Equal(8, FileUtility.ReadBinaryFile("Core/a.txt", TargetDirectory.StreamingAssets)!.Length);
        // An entry without content counts as missing.
        Assert.False(FileUtility.FileExists("empty.txt", TargetDirectory.StreamingAssets));
        FileUtility.WriteTextFile("b.txt", "", TargetDirectory.StreamingAssets);
        Assert.Equal("You can't write to Streaming assets in runtime!", _run.Errors.Last());
        FileUtility.DeleteFile("a.txt", TargetDirectory.StreamingAssets);
        Assert.Equal("You can't modify Streaming Assets in runtime!", _run.Errors.Last());
    }

    [Fact]
    public void Paths_are_joined()
    {
        // Empty parts are skipped and a slash at the end is not doubled, but a slash at the start
        // of a later part is kept.
        Assert.Equal("a/b", FileUtility.CombinePath("a/", "", "b"));
        Assert.Equal("a//b", FileUtility.CombinePath("a", "/b"));
        Assert.Equal("file:///data/x", FileUtility.FixPathFileProtocol("/data/x"));
        Assert.Equal("http://x", FileUtility.FixPathFileProtocol("http://x"));
        Assert.Equal("a/b", FileUtility.GetGlobalPathToFile("a/b", TargetDirectory.Global));
        // A path that is already absolute ignores the target directory.
        Assert.Equal("/a/b", FileUtility.GetGlobalPathToFile("/a/b", TargetDirectory.Cache));
        Assert.Throws<ArgumentOutOfRangeException>(() => FileUtility.GetGlobalPathToFile("a", (TargetDirectory)5));
    }
}
