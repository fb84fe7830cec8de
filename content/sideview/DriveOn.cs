namespace GameContent;

/// <summary>Tells new players that the finger drives on after the landing, while there is still a way to go.</summary>
internal sealed class DriveOn : Component
{
    private const int Lessons = 8;

    public SceneObject hint = null!;

    protected override void OnFirstFrame()
    {
        hint.SetActive(false);
        Enabled = GameManager.Instance is { AttemptsCounter: <= Lessons };
    }

    protected override void FrameStep()
    {
        var isIdle = GameManager.inGameplay && !PlayerInput.AnyHeld && CarController.Instance is { AfterJumpDelay: true, IsOnGround: true };
        if (hint.Active != isIdle)
            hint.SetActive(isIdle);
    }
}
