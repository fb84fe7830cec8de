/*
 * Holds the ad unit ID and the ad shapes, one of which is selected by a static index that outlives
 * any instance. Requests for new ads go out through a static event, so they work without an
 * instance.
 */
namespace Game;

/// <summary>Manages ads that are drawn inside the game's screens: the available shapes, and requests for new ads.</summary>
public sealed class GoogleImmersiveAdsBinding : BehaviourSingleton<GoogleImmersiveAdsBinding>
{
    public string androidAdUnitID = "";
    public GoogleImmersiveAdsPlacementAspectRatio[] placementAspectRatios = [new() { width = 6, height = 5 }];

    public static event Action<PlacementEnumType>? OnForceNewRequestEvent;

    public static int CurrentAspectRatioIndex { get; set; }

    public static string AdUnitID => Instance?.androidAdUnitID ?? "";

    public int MaxAspectRatios => placementAspectRatios.Length;

    /// <summary>
    /// The cast turns a negative index into a huge number, so one comparison checks both ends: -1
    /// becomes 4294967295 and gives null.
    /// </summary>
    public GoogleImmersiveAdsPlacementAspectRatio? CurrentAspectRatio =>
        (uint)CurrentAspectRatioIndex < (uint)placementAspectRatios.Length ? placementAspectRatios[CurrentAspectRatioIndex] : null;

    public float CurrentAspectRatioValue => CurrentAspectRatio?.AspectRatio ?? 0;

    public static void ForceNewRequestForPlacement(PlacementEnumType placement)
    {
        if (placement != PlacementEnumType.None)
            OnForceNewRequestEvent?.Invoke(placement);
    }
}
