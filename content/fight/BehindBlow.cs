namespace GameContent;

/// <summary>The star of a blow is behind the two, as the player sees them: a fist and whom it meets stand out before it.</summary>
internal sealed class BehindBlow : Component
{
    /// <summary>Metres.</summary>
    private const float Beyond = 0.85f;

    protected override void LateStep()
    {
        if (Camera.Main is { } eye)
            Transform.Position = eye.Behind(Transform.Parent!.Position, Beyond);
    }
}
