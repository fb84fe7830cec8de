namespace GameContent;

/// <summary>
/// If the player lifts the finger while the vehicle is still on its ramp, tells the player to hold the finger down again.
/// </summary>
internal sealed class HoldReminder : Component
{
    private const float Delay = 1.5f;

    /// <summary>
    /// Largest speed at which the reminder appears, as the speedometer shows it. In the main edition, a vehicle that only rolls down the
    /// slope is slower than this.
    /// </summary>
    private static float MaxSpeed => Levels.IsProduct ? 40 : 3;

    public List<GuiRectAnim> hand = [];

    private float _waited;
    private bool _isShown;

    protected override void FrameStep()
    {
        // Do nothing while the tutorial already shows a hand.
        if (HandTutorial.IsHandTutorialEnabled)
            return;
        // The end of the ramp is at Z = 0, and the vehicle comes from negative Z.
        var isOnRamp = GameManager.inGameplay && RearWheelDrive.WorldPos.Z < 0;
        var isWaiting = isOnRamp && !PlayerInput.AnyHeld && Speedometer.Instance?.currentSpeed < MaxSpeed;
        _waited = isWaiting ? _waited + Time.Delta : 0;
        var isShown = _waited > Delay;
        if (isShown == _isShown)
            return;
        _isShown = isShown;
        hand.Turn(isShown);
    }
}
