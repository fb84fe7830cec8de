namespace GameContent;

/// <summary>
/// Shrinks the power meter and moves it to the upper edge of the screen once its needle has stopped, so that it doesn't hide the objects
/// that the player should steer to.
/// </summary>
internal sealed class ShrinkingDial : Component
{
    /// <summary>Final size of the power meter, relative to its normal size.</summary>
    private const float FinalScale = 0.55f;

    /// <summary>The power meter takes one second divided by this to move up.</summary>
    private const float MoveRate = 5;

    /// <summary>How far the power meter moves up, in pixels.</summary>
    public float up;

    private float _part;

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || _part == 1)
            return;
        _part = Math.Min(_part + MoveRate * Time.RealDelta, 1);
        var part = Maths.Soften(_part);
        Transform.LocalScale = new Vector3(Maths.Lerp(1, FinalScale, part));
        Transform.LocalPosition = new Vector3(0, up * part, 0);
    }
}
