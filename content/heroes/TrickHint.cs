using Palvane.Localization;

namespace GameContent;

/// <summary>Tells what a hero can do in the air, until the player has done it in two flights.</summary>
internal sealed class TrickHint : Component
{
    private const int Lessons = 2;

    /// <summary>Metres from where he stood.</summary>
    private const float Begin = 16;

    private readonly PrefsValue _learned = new("trickLessons", 0);
    private bool _isDone;
    private bool _isShown;

    public GuiRectAnim panel = null!;
    public Label text = null!;
    public SteeringHint steering = null!;

    /// <param name="steering">The lesson that comes first.</param>
    public static void Build(SceneObject parent, SteeringHint steering)
    {
        var panel = Ui.Group(parent, "Trick", Place.Bottom(0, 560, 1000, 100));
        var hint = panel.Add<TrickHint>();
        hint.text = ScreenLook.Text(panel, "Text", Place.Fill(), "to_fly", 72, outline: 11);
        (hint.panel, hint.steering) = (ScreenLook.Appear(panel), steering);
    }

    protected override void OnFirstFrame() => panel.HideImmediately();

    protected override void FrameStep()
    {
        var trick = GameManager.inGameplay && RagdollController.Ins is { IsSteered: true } hero && hero.position.Z > Begin ? hero.Get<Trick>() : null;
        // The lesson to hold is over: from here on it would keep him from letting go.
        if (trick != null && GameTutorial.IsHandTutorialEnabled && PlayerInput.PointerHeld)
            Above<GameTutorial>()!.HandTutorialDisable();
        if (trick is { IsDone: true } && !_isDone)
        {
            _isDone = true;
            _learned.ValueInt++;
        }
        var isShown = trick != null && !_isDone && _learned.ValueInt < Lessons && !steering.IsShown;
        if (isShown == _isShown)
            return;
        _isShown = isShown;
        if (isShown)
        {
            text.LocalizedStringKey = trick!.Hint;
            panel.Show();
        }
        else
        {
            panel.Hide();
        }
    }
}
