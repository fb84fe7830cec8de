namespace Palvane.Engine;

/// <summary>
/// The application's folders, and whether it runs without a window. Stored at the start, so that any thread can read them.
/// </summary>
public static class Application
{
    public static string DataPath { get; set; } = "";

    public static string PersistentDataPath { get; set; } = "";

    public static string TemporaryCachePath { get; set; } = "";

    public static string StreamingAssetsPath { get; set; } = "";

    public static bool IsBatchMode { get; set; }

    /// <summary>
    /// Stores the folders, and whether the program runs without a window. Must be called before the first scene is loaded.
    /// </summary>
    public static void CacheRuntimeValues()
    {
        DataPath = Folders.PackageFile;
        PersistentDataPath = Folders.Persistent;
        TemporaryCachePath = Folders.Cache;
        StreamingAssetsPath = Folders.Packaged;
        IsBatchMode = DeviceFacts.IsBatch;
    }
}
