namespace GameContent;

/// <summary>
/// Makes the locomotive bob up and down while an open window stops the game, as if the locomotive were impatient to continue.
/// </summary>
internal sealed class ImpatientBob : Component
{
    private const float Stretch = 0.035f;

    /// <summary>Speed at which the locomotive bobs up and down, in radians per second.</summary>
    private const float BobSpeed = 9;

    protected override void LateStep()
    {
        var stretch = Time.Scale > 0 ? 0 : Stretch * (float)Math.Sin(BobSpeed * Time.RealNow);
        Transform.LocalScale = new Vector3(1 - stretch / 2, 1 + stretch, 1);
    }
}
