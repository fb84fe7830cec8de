namespace Zentrik.HyperCasual;

/// <summary>Checks which other apps are installed.</summary>
public sealed class WhitelistMechanism : Component
{
    public const string PackageManagerClass = "android.content.pm.PackageManager";

    private static WhitelistMechanism? instance;

    public void Initialize() => instance = this;

    /// <summary>Whether an app is installed. Returns true only for apps that can be opened.</summary>
    public bool HasApp(string package)
    {
        try
        {
            return NativeClasses.Find(PackageManagerClass).Call("getLaunchIntentForPackage", package) is not null;
        }
        catch (NativeException)
        {
            return false;
        }
    }

    public static bool IsFbInstalled()
    {
        foreach (
            var package in (ReadOnlySpan<string>)["com.facebook.orca", "com.facebook.mlite", "com.facebook.lite", "com.facebook.katana"]
        )
            if (instance.OrNone()?.HasApp(package) == true)
                return true;
        return false;
    }
}
