using Palvane.Localization;

namespace GameContent;

/// <summary>Shows the hint of a hero's trick, until the player has done the trick in two flights.</summary>
internal sealed class TrickHint : Component
{
    private List<Trick>? _tricks;
    private HandTutorial? _holdLesson;
    private bool _letsGo;
    private Trick? _shown;

    public GuiRectAnim panel = null!;
    public Label text = null!;
    public SteeringHint steering = null!;

    /// <param name="steering">The steering lesson, which is shown first.</param>
    public static void Build(SceneObject parent, SteeringHint steering)
    {
        var panel = Ui.Group(parent, "Trick", Place.Top(0, 342, 1000, 84));
        var hint = panel.Add<TrickHint>();
        hint.text = ScreenLook.Text(panel, "Text", Place.Fill(), "to_fly", 64, outline: 10);
        hint.panel = ScreenLook.Appear(panel, wait: 0.2f, RunText.Trick);
        hint.steering = steering;
    }

    protected override void OnFirstFrame() => panel.HideImmediately();

    protected override void FrameStep()
    {
        // After a hit on the target, remove an open hint at once. The text about the hit appears in the same place.
        if (GameManager.win)
            RunTexts.HasRoom(RunText.Lesson);
        if (RagdollController.Ins is not { } hero)
            return;
        if (_tricks == null)
        {
            _tricks = hero.All<Trick>();
            _holdLesson = HandTutorial.IsHandTutorialEnabled ? Search.First<HandTutorial>() : null;
        }
        Trick? next = null;
        var letsGo = false;
        foreach (var trick in _tricks)
        {
            if (trick == null)
                continue;
            letsGo |= trick.IsToLetGo;
            if (GameManager.inGameplay && trick.IsPossible)
                next = trick;
        }
        if (next is { IsToLetGo: false } && (hero.IsSteered || hero.isAloft) && PlayerInput.PointerHeld)
            TutorialScreen.EndHand();
        if (letsGo != _letsGo && HandTutorial.IsHandTutorialEnabled)
            _holdLesson.OrNone()?.Enabled = !letsGo;
        _letsGo = letsGo;
        // While the game waits for the player to press, only the hint that asks for this press is shown.
        var waitsForHand = HandTutorial.IsHandTutorialEnabled && !PlayerInput.AnyHeld;
        if (next is not { IsToTell: true } || steering.IsShown || waitsForHand)
            next = null;
        next?.Told += Time.Delta;
        if (next != null)
            text.LocalizedStringKey = next.Order;
        if (next == _shown)
            return;
        _shown = next;
        if (next == null)
        {
            panel.Hide();
            return;
        }
        panel.Show();
    }
}
