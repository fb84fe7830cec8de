namespace GameContent;

/// <summary>Tells new players that they can drive on after the landing, as long as there is road left.</summary>
internal sealed class DriveOnHint : Component
{
    /// <summary>Number of a player's first runs in which the hint to drive on is shown.</summary>
    private const int LessonRuns = 8;

    /// <summary>
    /// A car counts as upright while the Y part of its up direction is more than this. The wheels can't drive a car that lies on
    /// its side.
    /// </summary>
    private const float MinUprightness = 0.5f;

    public SceneObject hint = null!;

    protected override void OnFirstFrame()
    {
        hint.SetActive(false);
        Enabled = GameManager.Instance is { AttemptsCounter: <= LessonRuns };
    }

    protected override void FrameStep()
    {
        var isIdle =
            GameManager.inGameplay
            && !PlayerInput.AnyHeld
            && CarController.Instance is { AfterJumpDelay: true, IsOnGround: true, HasStopped: false } car
            && car.Transform.Up.Y > MinUprightness;
        if (hint.Active != isIdle)
            hint.SetActive(isIdle);
    }
}
