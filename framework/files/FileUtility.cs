using System.IO.Compression;
using System.Text;
using Palvane.Engine;

namespace Palvane.Utility;

/// <summary>
/// Reads and writes files by a path relative to one of five root folders. Ordinary file errors are handled here: a failed read returns
/// nothing, and a failed write is logged and keeps the old file.
/// </summary>
public static class FileUtility
{
    public const string FileProtocol = "file://";
    public const string DirectorySeparatorString = "/";

    private const string PackageProtocol = "jar:file://";
    private const string PackageFolder = "!/";
    private const string StreamingAssetsAddress = "jar:file://{0}!/assets";
    private const int SystemErrorResult = unchecked((int)0x80070000);

    // Windows codes of ordinary file errors, which are not thrown: unspecified error, access denied, not enough storage, sharing violation,
    // and two for a full disk.
    private static readonly int[] AbsorbedErrorCodes = [0, 5, 14, 32, 39, 112];

    // Codes of ordinary file errors on other systems, which are not thrown either: file in use (two of them), out of memory, disk full.
    private static readonly int[] AbsorbedPlainResults = [11, 35, 12, 28];

    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static string GetGlobalPathToFile(string path, TargetDirectory targetDirectory) => targetDirectory switch
    {
        TargetDirectory.Global => path,
        TargetDirectory.DataPath => Path.Combine(Application.DataPath, path),
        TargetDirectory.PersistentDataPath => Path.Combine(Application.PersistentDataPath, path),
        TargetDirectory.Cache => Path.Combine(Application.TemporaryCachePath, path),
        TargetDirectory.StreamingAssets => Path.Combine(StreamingAssetsAddress.Replace("{0}", Application.DataPath), path),
        _ => throw new ArgumentOutOfRangeException(nameof(targetDirectory), targetDirectory, null),
    };

    public static bool FileExists(string path, TargetDirectory targetDirectory)
    {
        var address = GetGlobalPathToFile(path, targetDirectory);
        return targetDirectory == TargetDirectory.StreamingAssets ? ReadPackaged(address) is not null : File.Exists(address);
    }

    public static bool DirectoryExists(string path, TargetDirectory targetDirectory) =>
        Directory.Exists(GetGlobalPathToFile(path, targetDirectory));

    public static byte[]? ReadBinaryFile(string path, TargetDirectory targetDirectory)
    {
        var address = GetGlobalPathToFile(path, targetDirectory);
        if (targetDirectory == TargetDirectory.StreamingAssets)
            return ReadPackaged(address);
        try
        {
            return File.Exists(address) ? File.ReadAllBytes(address) : null;
        }
        catch (Exception error) when (IsAbsorbed(error))
        {
            return null;
        }
    }

    public static string? ReadTextFile(string path, TargetDirectory targetDirectory)
    {
        if (ReadBinaryFile(path, targetDirectory) is not { } bytes)
            return null;
        using var reader = new StreamReader(new MemoryStream(bytes), Utf8);
        if (targetDirectory != TargetDirectory.StreamingAssets)
            return reader.ReadToEnd();
        // Reads a packaged text line by line, so that every line ends with a single line feed.
        var text = new StringBuilder();
        while (reader.ReadLine() is { } line)
            text.Append(line).Append('\n');
        return text.ToString();
    }

    public static void WriteBinaryFile(string path, byte[] data, TargetDirectory targetDirectory) =>
        TryWriteBinaryFile(path, data, targetDirectory);

    public static void WriteTextFile(string path, string text, TargetDirectory targetDirectory) =>
        WriteBinaryFile(path, Utf8.GetBytes(text), targetDirectory);

    /// <summary>Writes a file in the background. The callback runs on the thread that has written it, and only after success.</summary>
    public static void WriteBinaryFileAsync(string path, byte[] data, TargetDirectory targetDirectory, Action? callback = null)
    {
        if (PrepareWrite(path, targetDirectory) is not { } address)
            return;
        Task.Run(() =>
        {
            if (TryWrite(address, data))
                callback?.Invoke();
        }).LogFailure();
    }

    public static void WriteTextFileAsync(string path, string text, TargetDirectory targetDirectory, Action? callback = null) =>
        WriteBinaryFileAsync(path, Utf8.GetBytes(text), targetDirectory, callback);

    public static void CreateDirectory(string path, TargetDirectory targetDirectory)
    {
        if (IsReadOnly(targetDirectory))
            return;
        try
        {
            Directory.CreateDirectory(GetGlobalPathToFile(path, targetDirectory));
        }
        catch (Exception error) when (IsAbsorbed(error))
        {
        }
    }

    public static void DeleteFile(string path, TargetDirectory targetDirectory)
    {
        if (IsReadOnly(targetDirectory))
            return;
        var address = GetGlobalPathToFile(path, targetDirectory);
        try
        {
            if (File.Exists(address))
                File.Delete(address);
        }
        catch (Exception error) when (IsAbsorbed(error))
        {
        }
    }

    public static void DeleteDirectory(string path, TargetDirectory targetDirectory)
    {
        if (IsReadOnly(targetDirectory))
            return;
        var address = GetGlobalPathToFile(path, targetDirectory);
        try
        {
            if (Directory.Exists(address))
                Directory.Delete(address, recursive: true);
        }
        catch (Exception error) when (IsAbsorbed(error))
        {
        }
    }

    /// <summary>Moves a file within one root folder. Never replaces an existing file.</summary>
    public static void MoveFile(string sourcePath, string destinationPath, TargetDirectory targetDirectory)
    {
        if (IsReadOnly(targetDirectory))
            return;
        var source = GetGlobalPathToFile(sourcePath, targetDirectory);
        if (!File.Exists(source))
            return;
        var destination = GetGlobalPathToFile(destinationPath, targetDirectory);
        if (File.Exists(destination))
        {
            Log.Error("Cannot move file to the occupied path.");
            return;
        }
        try
        {
            if (CreateParent(destination))
                File.Move(source, destination);
        }
        catch (Exception error) when (IsAbsorbed(error))
        {
        }
    }

    public static string CombinePath(params string[] parts)
    {
        var result = new StringBuilder();
        for (var i = 0; i < parts.Length; i++)
        {
            if (parts[i].Length == 0)
                continue;
            result.Append(parts[i]);
            if (i < parts.Length - 1 && !parts[i].EndsWith('/'))
                result.Append('/');
        }
        return result.ToString();
    }

    public static string FixPathFileProtocol(string path) =>
        path.Contains("://", StringComparison.Ordinal) ? path : CombinePath(FileProtocol, path);

    public static int GetHResultFromErrorCode(int code) => code | SystemErrorResult;

    public static int GetErrorCodeFromHresult(int hresult) => hresult ^ SystemErrorResult;

    /// <summary>Writes a text file. Returns whether the whole file was written.</summary>
    internal static bool TryWriteTextFile(string path, string text, TargetDirectory targetDirectory) =>
        TryWriteBinaryFile(path, Utf8.GetBytes(text), targetDirectory);

    private static bool TryWriteBinaryFile(string path, byte[] data, TargetDirectory targetDirectory) =>
        PrepareWrite(path, targetDirectory) is { } address && TryWrite(address, data);

    private static string? PrepareWrite(string path, TargetDirectory targetDirectory)
    {
        if (targetDirectory == TargetDirectory.StreamingAssets)
        {
            Log.Error("You can't write to Streaming assets in runtime!");
            return null;
        }
        var address = GetGlobalPathToFile(path, targetDirectory);
        try
        {
            return CreateParent(address) ? address : null;
        }
        catch (Exception error) when (IsAbsorbed(error))
        {
            LogFailedWrite(address, error);
            return null;
        }
    }

    private static bool TryWrite(string address, byte[] data)
    {
        try
        {
            SafeFile.Write(address, data);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LogFailedWrite(address, error);
            return false;
        }
    }

    private static void LogFailedWrite(string address, Exception error) =>
        Log.ErrorFormat("The file {0} could not be written: {1}", address, error.Message);

    private static bool CreateParent(string address)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(address)) is not { } parent)
        {
            Log.Error("Can't get parent directory of target path " + address);
            return false;
        }
        Directory.CreateDirectory(parent);
        return true;
    }

    private static bool IsReadOnly(TargetDirectory targetDirectory)
    {
        if (targetDirectory != TargetDirectory.StreamingAssets)
            return false;
        Log.Error("You can't modify Streaming Assets in runtime!");
        return true;
    }

    private static bool IsAbsorbed(Exception error) => error
        is not IOException
        or DirectoryNotFoundException
        or FileNotFoundException
        || Array.Exists(AbsorbedErrorCodes, code => error.HResult == GetHResultFromErrorCode(code))
        || AbsorbedPlainResults.Contains(error.HResult);

    /// <summary>Reads a file from the application's package, which is an archive. An empty file counts as missing.</summary>
    private static byte[]? ReadPackaged(string address)
    {
        var end = address.LastIndexOf(PackageFolder, StringComparison.Ordinal);
        if (end < 0 || !address.StartsWith(PackageProtocol, StringComparison.Ordinal))
            return null;
        var package = address[PackageProtocol.Length..end];
        if (!File.Exists(package))
            return null;
        try
        {
            using var archive = ZipFile.OpenRead(package);
            if (archive.GetEntry(address[(end + PackageFolder.Length)..]) is not { Length: > 0 } entry)
                return null;
            using var content = new MemoryStream();
            using (var stream = entry.Open())
                stream.CopyTo(content);
            return content.ToArray();
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
