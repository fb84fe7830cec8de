namespace Stage;

/// <summary>The folders that the game uses. Everything it stores lies in one data folder.</summary>
public static class Folders
{
    /// <summary>The folder for preferences and the log.</summary>
    public static string Data { get; private set; } = "";

    /// <summary>The folder for the game's own files that must be kept between runs.</summary>
    public static string Persistent => Path.Combine(Data, "files");

    public static string Cache => Path.Combine(Data, "cache");

    /// <summary>The read-only folder of the files that are delivered with the program.</summary>
    public static string Packaged { get; } = Path.Combine(AppContext.BaseDirectory, "assets");

    /// <summary>The packaged files as a single archive.</summary>
    public static string PackageFile { get; } = Path.Combine(AppContext.BaseDirectory, "package.zip");

    /// <summary>The default data folder of a product: a folder with its name where the system keeps the user's application data.</summary>
    public static string Default(string product)
    {
        var root = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
        if (string.IsNullOrEmpty(root) || !Path.IsPathRooted(root))
            root = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(root, product);
    }

    internal static void Use(string data)
    {
        Data = Path.GetFullPath(data);
        try
        {
            Directory.CreateDirectory(Persistent);
            Directory.CreateDirectory(Cache);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StartException($"The game cannot keep its files in {Data}: {error.Message}", error);
        }
    }
}
