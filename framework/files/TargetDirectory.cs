namespace Palvane.Utility;

/// <summary>The root folder to which a path is relative.</summary>
public enum TargetDirectory
{
    /// <summary>No root folder, because the path is absolute.</summary>
    Global = 0,

    /// <summary>The application's package.</summary>
    DataPath = 1,

    PersistentDataPath = 2,

    /// <summary>A folder that the system may clear.</summary>
    Cache = 3,

    /// <summary>Read-only files inside the package.</summary>
    StreamingAssets = 4,
}
