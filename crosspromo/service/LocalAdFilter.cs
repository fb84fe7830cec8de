namespace Palvane.CrossPromo;

/// <summary>Filters out apps that the player already has.</summary>
public class LocalAdFilter : IAdFilter
{
    public const string PackageManagerClass = "android.content.pm.PackageManager";

    public void Initialize()
    {
    }

    public void Deinitialize()
    {
    }

    public bool CanShowAd(AdFilterArgs args) => IsTargetAppNotInstalled(args);

    public string? GetIosSchema(AdFilterArgs args) => null;

    /// <summary>Whether the app is not installed. Also true if that is unknown.</summary>
    public bool IsTargetAppNotInstalled(AdFilterArgs args)
    {
        try
        {
            return NativeClasses.Find(PackageManagerClass).Call("getLaunchIntentForPackage", args.bundleId) is null;
        }
        catch (Exception)
        {
            return true;
        }
    }
}
