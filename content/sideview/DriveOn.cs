namespace GameContent;

/// <summary>Tells new players that the finger drives on after the landing, while there is still a way to go.</summary>
internal sealed class DriveOn : Component
{
    private const int Lessons = 8;

    /// <summary>Of its roof's way, upward: on its side no wheel drives it.</summary>
    private const float Upright = 0.5f;

    public SceneObject hint = null!;

    protected override void OnFirstFrame()
    {
        hint.SetActive(false);
        Enabled = GameManager.Instance is { AttemptsCounter: <= Lessons };
    }

    protected override void FrameStep()
    {
        var isIdle =
            GameManager.inGameplay
            && !PlayerInput.AnyHeld
            && CarController.Instance is { AfterJumpDelay: true, IsOnGround: true } car
            && car.Transform.Up.Y > Upright;
        if (hint.Active != isIdle)
            hint.SetActive(isIdle);
    }
}
