namespace Palvane.Utility;

/// <summary>The root folder of a relative path.</summary>
public enum TargetDirectory
{
    /// <summary>The path is absolute.</summary>
    Global = 0,

    /// <summary>The application's package.</summary>
    DataPath = 1,

    PersistentDataPath = 2,

    /// <summary>A folder that the system may clear.</summary>
    Cache = 3,

    /// <summary>Read-only files inside the package.</summary>
    StreamingAssets = 4,
}
