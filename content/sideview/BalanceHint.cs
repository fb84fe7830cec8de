using Palvane.Localization;

namespace GameContent;

/// <summary>Tells new players during a jump whether to hold the finger down or lift it, so that the car lands on its wheels.</summary>
internal sealed class BalanceHint : Component
{
    /// <summary>Number of a player's first runs in which words tell him what to do.</summary>
    private const int LessonRuns = 6;

    /// <summary>Number of runs after the lessons in which two small icons still show what the finger does.</summary>
    private const int ReminderRuns = 3;

    /// <summary>
    /// Time that the player needs to react to a word, in seconds. The word is chosen for the angle that the car will have by
    /// then.
    /// </summary>
    private const float ReactionTime = 0.45f;

    /// <summary>Minimum time for which a word is shown, in seconds. Quicker changes would flicker.</summary>
    private const float ReadingTime = 1.2f;

    public SceneObject panel = null!, hold = null!, letGo = null!;
    public Label holdText = null!, letGoText = null!;

    private double _nextChange;

    /// <summary>True if the next run shows the two small icons that remind the player what the finger does.</summary>
    public static bool HasReminders(GameManager game) => game.AttemptsCounter is > LessonRuns and <= LessonRuns + ReminderRuns;

    /// <summary>
    /// True if the player should hold the finger down now. On the ground this is always true, because holding the finger down drives the
    /// car.
    /// </summary>
    public bool IsToHold => !panel.Active || !letGo.Active;

    protected override void OnFirstFrame()
    {
        panel.SetActive(false);
        hold.SetActive(false);
        Enabled = GameManager.Instance is { AttemptsCounter: <= LessonRuns };
    }

    protected override void FrameStep()
    {
        var car = CarController.Instance;
        // Show the hint from take-off on. The player can't turn the car yet, because the boost still controls it, but he needs this time to
        // read the hint.
        var flies = GameManager.inGameplay && !FinishTrigger.IsDone && car is { AfterJump: true, IsOnGround: false };
        if (panel.Active != flies)
            panel.SetActive(flies);
        if (!flies)
            return;
        holdText.Color = FingerPrompt.ColorOf(toHold: true);
        letGoText.Color = FingerPrompt.ColorOf(toHold: false);
        var turn = car!.angularVelocityLimit;
        var up = car.Transform.Up;
        var lean = MathF.Atan2(-up.X, up.Y) * Maths.ToDegrees;
        if (car.AfterJumpDelay)
            lean += (PlayerInput.PointerHeld ? turn : -turn) * ReactionTime;
        lean -= 360 * MathF.Round(lean / 360);
        // Change the word only when the car leans far. Otherwise the car would be upright before the player could follow the new word.
        var isFar = Math.Abs(lean) > turn * ReadingTime / 2;
        if (hold.Active || letGo.Active ? !isFar || Time.Now < _nextChange || hold.Active == lean < 0 : lean == 0)
            return;
        hold.SetActive(lean < 0);
        letGo.SetActive(lean > 0);
        _nextChange = Time.Now + ReadingTime;
    }
}
