namespace GameContent;

/// <summary>A hand that moves to and fro below the flying vehicle, until the player has steered in two runs.</summary>
internal sealed class SteeringHint : Component
{
    private const int Lessons = 2;

    /// <summary>Pixels in a flight that nobody moves by accident.</summary>
    private const float Steered = 120;

    /// <summary>Seconds in a flight. Whoever has not followed by then would rather see the flight.</summary>
    private const float Longest = 2.4f;

    /// <summary>Seconds in which the vehicle is seen from the front, where left is right.</summary>
    private const float Leap = 0.7f;

    private readonly PrefsValue _learned = new("steeringLessons", 0);
    private float _moved;
    private float _flown;
    private float _shown;
    private bool _isShown;

    public GuiRectAnim hand = null!;

    public static void Build(SceneObject parent)
    {
        // Between the vehicle and what is counted below it, and over neither.
        var panel = Ui.Group(parent, "Steer", Place.Bottom(0, 376, 900, 190));
        ScreenLook.Text(panel, "Text", Place.Top(0, 0, 900, 90), "move_to_steer", 64, outline: 10);
        Ui.Box(panel, "Way", Place.Bottom(0, 84, 460, 20), Color.White.WithAlpha(0.5f), BoxStyle.Round).TakesPointer = false;
        var finger = Sheet.Picture(panel, "Hand", Place.Bottom(22, 0, 124, 124), MenuIcons.Hand);
        var swing = finger.Object.Add<AnimatedObject>();
        (swing.useIndependentTime, swing.loop, swing.showOnEnableDisable, swing.animDuration, swing.usePosition) = (true, true, true, 1.6f, true);
        swing.xPositionCurveAdd = Curve.Flat((0, -200), (0.8f, 200), (1.6f, -200));
        swing.yPositionCurveAdd = Curve.Constant(0);
        panel.Add<SteeringHint>().hand = ScreenLook.Appear(panel, wait: 0.2f);
    }

    /// <summary>For a level that has something of its own below the vehicle.</summary>
    public void Raise(float by)
    {
        hand.EditPositions(new Vector3(0, by, 0));
        hand.RefreshHidePos(default, true);
    }

    protected override void OnFirstFrame() => hand.HideImmediately();

    protected override void FrameStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var flier = vehicle?.ragdollController.OrNone() is { IsSteered: true } character ? character : null;
        var flies = GameManager.inGameplay && vehicle is { afterJump: true, afterFirstHit: false }
            && (vehicle.CanUseTurnOnInput || flier != null);
        if (flies && _learned.ValueInt < Lessons && PlayerInput.AnyHeld && _moved < Steered)
        {
            _moved = flier == null ? _moved + Math.Abs(vehicle!.currentMouseFixedDelta) : Math.Max(_moved, Math.Abs(flier.currentMouseDelta));
            if (_moved >= Steered)
                _learned.ValueInt++;
        }
        if (flies)
            _flown += Time.Delta;
        // The hand that asks to hold comes first.
        var isShown = _flown > Leap && flies && _moved < Steered && _shown < Longest && _learned.ValueInt < Lessons && PlayerInput.AnyHeld;
        if (isShown)
            _shown += Time.Delta;
        if (isShown == _isShown)
            return;
        _isShown = isShown;
        if (isShown)
            hand.Show();
        else
            hand.Hide();
    }
}
