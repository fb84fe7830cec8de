namespace GameContent;

/// <summary>Tells who flies with wings what happens when the finger lifts, until he has tried it in two flights.</summary>
internal sealed class DiveHint : Component
{
    private const int Lessons = 2;

    /// <summary>Metres from where he stood.</summary>
    private const float Begin = 16;

    /// <summary>Seconds of a dive that is meant.</summary>
    private const float Least = 0.4f;

    private readonly PrefsValue _learned = new("diveLessons", 0);
    private float _dived;
    private bool _isShown;

    public GuiRectAnim text = null!;
    public SteeringHint steering = null!;

    /// <param name="steering">The lesson that comes first.</param>
    public static void Build(SceneObject parent, SteeringHint steering)
    {
        var panel = Ui.Group(parent, "Dive", Place.Bottom(0, 560, 1000, 100));
        ScreenLook.Text(panel, "Text", Place.Fill(), "let_go_to_dive", 72, outline: 11);
        var hint = panel.Add<DiveHint>();
        (hint.text, hint.steering) = (ScreenLook.Appear(panel), steering);
    }

    protected override void OnFirstFrame() => text.HideImmediately();

    protected override void FrameStep()
    {
        var flies = GameManager.inGameplay && RagdollController.Ins is { IsSteered: true } hero && hero.position.Z > Begin && hero.Get<Dive>() is not null;
        // The lesson to hold is over: from here on it would keep him from diving.
        if (flies && GameTutorial.IsHandTutorialEnabled && PlayerInput.PointerHeld)
            Above<GameTutorial>()!.HandTutorialDisable();
        flies = flies && _learned.ValueInt < Lessons && _dived < Least;
        if (flies && !PlayerInput.PointerHeld && (_dived += Time.Delta) >= Least)
            _learned.ValueInt++;
        var isShown = flies && PlayerInput.PointerHeld && !steering.IsShown;
        if (isShown == _isShown)
            return;
        _isShown = isShown;
        if (isShown)
            text.Show();
        else
            text.Hide();
    }
}
