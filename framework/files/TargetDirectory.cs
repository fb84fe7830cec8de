namespace Palvane.Utility;

/// <summary>What a relative path starts from.</summary>
public enum TargetDirectory
{
    /// <summary>The path stands by itself.</summary>
    Global = 0,

    /// <summary>The package of the application.</summary>
    DataPath = 1,

    PersistentDataPath = 2,

    /// <summary>The system may clear it.</summary>
    Cache = 3,

    /// <summary>Files inside the package; read only.</summary>
    StreamingAssets = 4,
}
