using Palvane.Localization;

namespace GameContent;

/// <summary>Tells new players in the air what the finger has to do next so that the car comes down on its wheels.</summary>
internal sealed class Balance : Component
{
    /// <summary>Runs after the first one in which it still does.</summary>
    private const int Lessons = 6;

    /// <summary>Runs after those in which two small signs still tell what the finger does. Then he knows.</summary>
    private const int Reminders = 3;

    /// <summary>Seconds from a word to the finger that follows it: it speaks of how the car will lie then.</summary>
    private const float Reaction = 0.45f;

    /// <summary>Seconds in which a word is read and followed; a quicker change would be a flicker.</summary>
    private const float Read = 1.2f;

    public SceneObject panel = null!, hold = null!, letGo = null!;
    public Label holdText = null!, letGoText = null!;

    private double _changes;

    /// <summary>In the run that comes next.</summary>
    public static bool HasSigns(GameManager game) => game.AttemptsCounter is > Lessons and <= Lessons + Reminders;

    /// <summary>What is right now; on the ground it drives.</summary>
    public bool IsToHold => !panel.Active || !letGo.Active;

    protected override void OnFirstFrame()
    {
        panel.SetActive(false);
        hold.SetActive(false);
        Enabled = GameManager.Instance is { AttemptsCounter: <= Lessons };
    }

    protected override void FrameStep()
    {
        var car = CarController.Instance;
        // From the leap on, while the boost still holds the car: so the first word comes in time.
        var flies = GameManager.inGameplay && !FinishTrigger.IsDone && car is { AfterJump: true, IsOnGround: false };
        if (panel.Active != flies)
            panel.SetActive(flies);
        if (!flies)
            return;
        holdText.Color = FingerOrder.ColorOf(toHold: true);
        letGoText.Color = FingerOrder.ColorOf(toHold: false);
        var turn = car!.angularVelocityLimit;
        var up = car.Transform.Up;
        var lean = MathF.Atan2(-up.X, up.Y) * Maths.ToDegrees;
        if (car.AfterJumpDelay)
            lean += (PlayerInput.PointerHeld ? turn : -turn) * Reaction;
        lean -= 360 * MathF.Round(lean / 360);
        // As far over to the one side as the next word will turn it to the other.
        var isFar = Math.Abs(lean) > turn * Read / 2;
        if (hold.Active || letGo.Active ? !isFar || Time.Now < _changes || hold.Active == lean < 0 : lean == 0)
            return;
        hold.SetActive(lean < 0);
        letGo.SetActive(lean > 0);
        _changes = Time.Now + Read;
    }
}
