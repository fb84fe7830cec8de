namespace Zentrik.HyperCasual;

/// <summary>The outside service that rents surfaces in the game's world to advertisers.</summary>
public static class BillboardNetwork
{
    public const string SdkClass = "billboards";

    public static bool IsInitialized => Sdk.Get("isInitialized") is true;

    private static NativeObject Sdk => NativeClasses.Find(SdkClass);

    public static void Initialize() => Sdk.Call("initialize");

    /// <summary>Only then a tap on a billboard opens what it advertises.</summary>
    public static void SetTouchHandling(bool state) => Sdk.Call("setTouchHandling", state);

    /// <summary>Billboards count as seen by this one.</summary>
    public static void SetCamera(Camera camera) => Sdk.Call("setCamera", camera);

    internal static void Load(BillboardPlacement placement) => Sdk.Call("load", placement);
}
