/*
 * Expresses an ad shape as one number.
 */
namespace Game;

public sealed class GoogleImmersiveAdsPlacementAspectRatio
{
    public int width;
    public int height;

    /// <summary>
    /// The cast prevents integer division: 6 by 5 gives 1.2, not 1.
    /// </summary>
    public float AspectRatio => (float)width / height;
}
