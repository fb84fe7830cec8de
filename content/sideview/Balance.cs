namespace GameContent;

/// <summary>Tells new players in the air what the finger has to do now so that the car comes down on its wheels.</summary>
internal sealed class Balance : Component
{
    private const int Lessons = 6;

    /// <summary>Seconds that the car goes on turning after the finger has changed its mind.</summary>
    private const float Swing = 0.3f;

    /// <summary>Degrees to each side in which the advice stays what it was.</summary>
    private const float Calm = 15;

    /// <summary>Seconds in which a word is read and followed; a quicker change would be a flicker.</summary>
    private const double Read = 0.9;

    public SceneObject panel = null!, hold = null!, letGo = null!;

    private double _changes;

    protected override void OnFirstFrame()
    {
        panel.SetActive(false);
        letGo.SetActive(false);
        Enabled = GameManager.Instance is { AttemptsCounter: <= Lessons };
    }

    protected override void FrameStep()
    {
        var car = CarController.Instance;
        var flies = GameManager.inGameplay && car is { AfterJumpDelay: true, IsOnGround: false };
        if (panel.Active != flies)
            panel.SetActive(flies);
        if (!flies)
            return;
        var up = car!.Transform.Up;
        var lean = MathF.Atan2(-up.X, up.Y) * Maths.ToDegrees + CarController.AngularVelocity * Swing;
        lean -= 360 * MathF.Round(lean / 360);
        if (Math.Abs(lean) < Calm || Time.Now < _changes || hold.Active == lean < 0 && letGo.Active == lean > 0)
            return;
        hold.SetActive(lean < 0);
        letGo.SetActive(lean > 0);
        _changes = Time.Now + Read;
    }
}
