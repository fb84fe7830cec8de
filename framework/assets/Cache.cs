using Palvane.Serialization.Json;
using Palvane.Utility;

namespace Palvane.Assets;

/// <summary>Manages cached files in the persistent data folder. A second file beside each one stores its version and type.</summary>
public static class Cache
{
    public const string MetaExtension = ".meta";
    public const string UnfinishedExtension = ".part";
    public const TargetDirectory CacheTargetDirectory = TargetDirectory.PersistentDataPath;

    /// <summary>
    /// Finds a cached file by its name without extension. Null if the file itself or the second file with its version and type is missing.
    /// </summary>
    public static CachedFile? FindFile(string basePath)
    {
        if (LoadFileMeta(basePath + MetaExtension, CacheTargetDirectory) is not { } metadata)
            return null;
        var file = new CachedFile(basePath, metadata);
        return FileUtility.FileExists(file.Path, CacheTargetDirectory) ? file : null;
    }

    public static bool ContainsFile(string relativePath) => FindFile(relativePath) is not null;

    public static bool IsCachedVersionUpToDate(string relativePath, uint requiredVersion)
    {
        if (FindFile(relativePath) is not { } file)
        {
            if (
                FileUtility.FileExists(relativePath, CacheTargetDirectory)
                && FileUtility.FileExists(relativePath + MetaExtension, CacheTargetDirectory)
            )
                Log.WarningFormat("Checking version of file {0}, but it does not exist!", relativePath);
            return false;
        }
        if (requiredVersion < file.Metadata.fileVersion)
            Log.WarningFormat(
                "Cached resource '{0}' version is higher than required. It can cause unexpected error in future updates.",
                relativePath
            );
        return file.Metadata.fileVersion >= requiredVersion;
    }

    /// <summary>Finds the cached copy of a remote file. Returns its path even if its version is too old.</summary>
    public static string? GetCachedFilePathForUrl(string remoteUrl, uint version, out bool isUpToDate)
    {
        isUpToDate = false;
        if (FindFile(AssetsUtility.GetTemporaryCachePathForUrl(remoteUrl)) is not { } file)
            return null;
        isUpToDate = file.Metadata.fileVersion >= version;
        MarkAsUsed(file);
        if (file.Metadata.fileVersion > version)
            Log.WarningFormat(
                "Cached resource for URL '{0}' version is higher than required. It can cause unexpected error in future updates.",
                remoteUrl
            );
        return file.Path;
    }

    // Records when a file was last used, because unused files are deleted after some time. Many disks don't record this themselves.
    private static void MarkAsUsed(CachedFile file)
    {
        try
        {
            File.SetLastAccessTimeUtc(FileUtility.GetGlobalPathToFile(file.Path, CacheTargetDirectory), Clock.UtcNow);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Ignores the error. If the file is deleted too early, it is downloaded again later.
        }
    }

    public static void CreateFileMeta(string relativePath, uint version, string? mimeType, string fileExtension)
    {
        if (!FileUtility.FileExists(relativePath, CacheTargetDirectory))
            throw new InvalidOperationException($"Meta file cannot be created for non existing file: \"{relativePath}\".");
        var metadata = new AssetMetadata { fileVersion = version, mimeType = mimeType, fileExtension = fileExtension };
        if (!FileUtility.TryWriteTextFile(relativePath + MetaExtension, Json.SerializeToString(metadata), CacheTargetDirectory))
            throw new InvalidOperationException($"Meta file could not be written for: \"{relativePath}\".");
    }

    public static AssetMetadata? LoadFileMeta(string fileMetaPath, TargetDirectory targetDirectory)
    {
        try
        {
            var text = FileUtility.ReadTextFile(fileMetaPath, targetDirectory);
            if (string.IsNullOrEmpty(text))
                return null;
            var metadata = Json.DeserializeFromString<AssetMetadata>(text);
            if (metadata is null || IsExtension(metadata.fileExtension))
                return metadata;
            Log.WarningFormat("The meta file {0} is damaged: \"{1}\" is no file extension.", fileMetaPath, metadata.fileExtension);
        }
        catch (IOException error)
        {
            LogUnreadableMeta(error);
        }
        catch (Exception error) when (error is InvalidJsonFormatException or ArgumentException)
        {
            Log.WarningFormat("The meta file {0} is damaged: {1}", fileMetaPath, error.Message);
        }
        return null;
    }

    // A server can send a file that is then read as a meta file. Its extension must not lead to files outside the cache.
    private static bool IsExtension(string? text) =>
        string.IsNullOrEmpty(text) || text[0] == '.' && text.Skip(1).All(char.IsAsciiLetterOrDigit);

    /// <summary>Deletes a cached file. Accepts its path with or without the extension.</summary>
    public static void DeleteFile(string relativePath, bool deleteEmptyParentDirectories)
    {
        var meta = relativePath + MetaExtension;
        if (!FileUtility.FileExists(meta, CacheTargetDirectory))
            meta = Path.ChangeExtension(relativePath, MetaExtension);
        Delete(meta);
        Delete(relativePath);
        if (deleteEmptyParentDirectories)
            DeleteEmptyFolders(relativePath);
    }

    public static void MoveFile(string oldRelativePath, string newRelativePath)
    {
        if (FindFile(oldRelativePath) is not { } file)
            return;
        FileUtility.MoveFile(file.Path, newRelativePath + file.Metadata.fileExtension, CacheTargetDirectory);
        FileUtility.MoveFile(oldRelativePath + MetaExtension, newRelativePath + MetaExtension, CacheTargetDirectory);
    }

    public static DateTime GetLastAccessTimeToFile(string relativePath) =>
        File.GetLastAccessTimeUtc(FileUtility.GetGlobalPathToFile(relativePath, CacheTargetDirectory));

    /// <summary>Returns all cached files in a folder and its subfolders. Leaves out files without readable version and type.</summary>
    public static List<CachedFile> GetFilesInDirectory(string relativePathToSearch)
    {
        List<CachedFile> result = [];
        var root = FileUtility.GetGlobalPathToFile("", CacheTargetDirectory);
        var folder = FileUtility.GetGlobalPathToFile(relativePathToSearch, CacheTargetDirectory);
        if (!Directory.Exists(folder))
            return result;
        try
        {
            foreach (var path in Directory.EnumerateFiles(folder, "*" + MetaExtension, SearchOption.AllDirectories))
                if (LoadFileMeta(path, TargetDirectory.Global) is { } metadata)
                    result.Add(new CachedFile(Path.GetRelativePath(root, path[..^MetaExtension.Length]).Replace('\\', '/'), metadata));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LogUnreadableMeta(error);
            return [];
        }
        return result;
    }

    /// <summary>Deletes partial downloads that an earlier run of the program has left behind.</summary>
    public static void DeleteUnfinishedFiles(string relativeFolder)
    {
        var folder = FileUtility.GetGlobalPathToFile(relativeFolder, CacheTargetDirectory);
        if (!Directory.Exists(folder))
            return;
        try
        {
            foreach (var path in Directory.GetFiles(folder, "*" + UnfinishedExtension, SearchOption.AllDirectories))
                FileUtility.DeleteFile(path, TargetDirectory.Global);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Ignores the error. Partial downloads only take up space, and the next start tries again to delete them.
        }
    }

    private static void LogUnreadableMeta(Exception error) =>
        Log.WarningFormat(
            "Could not read meta file due to unknown IO exception: {0} {1}. Please report if this issue persists.",
            error.HResult,
            error.Message
        );

    private static void Delete(string relativePath)
    {
        try
        {
            FileUtility.DeleteFile(relativePath, CacheTargetDirectory);
        }
        catch (IOException error)
        {
            Log.WarningFormat(
                "Error while deleting file '{0}', because of IO Exception: {1} {2} Please report if this issue persists.",
                relativePath, error.HResult, error.Message);
        }
    }

    private static void DeleteEmptyFolders(string relativePath)
    {
        try
        {
            for (var path = relativePath; !string.IsNullOrEmpty(path); path = Path.GetDirectoryName(path))
            {
                var folder = FileUtility.GetGlobalPathToFile(path, CacheTargetDirectory);
                if (Directory.Exists(folder) && !Directory.EnumerateFileSystemEntries(folder).Any())
                    Directory.Delete(folder);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Ignores the error, because a folder that is in use can stay.
        }
    }
}
