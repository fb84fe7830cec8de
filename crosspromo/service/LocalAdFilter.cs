namespace Palvane.CrossPromo;

/// <summary>Keeps apps out that the player already has.</summary>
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

    /// <summary>True also when nobody knows.</summary>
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
