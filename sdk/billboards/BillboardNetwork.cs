namespace Zentrik.HyperCasual;

/// <summary>The external service that shows ads on surfaces in the game's world.</summary>
public static class BillboardNetwork
{
    public const string SdkClass = "billboards";

    public static bool IsInitialized => Sdk.Get("isInitialized") is true;

    private static NativeObject Sdk => NativeClasses.Find(SdkClass);

    public static void Initialize() => Sdk.Call("initialize");

    /// <summary>Sets whether a tap on a billboard opens its ad.</summary>
    public static void SetTouchHandling(bool state) => Sdk.Call("setTouchHandling", state);

    /// <summary>Sets the camera that decides whether a billboard counts as seen.</summary>
    public static void SetCamera(Camera camera) => Sdk.Call("setCamera", camera);

    internal static void Load(BillboardPlacement placement) => Sdk.Call("load", placement);
}
