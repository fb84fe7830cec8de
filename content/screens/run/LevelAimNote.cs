using Palvane.Localization;

namespace GameContent;

/// <summary>Tells the player what is special about this level.</summary>
internal sealed class LevelAimNote : Component
{
    /// <summary>How long the note is shown while the vehicle is still on its ramp, in seconds.</summary>
    private const double VisibleTime = 2.2;

    /// <summary>
    /// Time that the menu takes to disappear, in seconds. The menu shows the same text, so the note appears only after the menu is gone.
    /// </summary>
    private const double MenuTime = 0.5;

    /// <summary>Number of tries after which the player knows the level's aim.</summary>
    private const int MaxTries = 2;

    public Label text = null!;

    /// <summary>The panel that appears when a run begins. Null if the text is always shown.</summary>
    public GuiRectAnim? panel;

    private bool _isToShow;
    private double _waited;
    private double _shown;

    /// <returns>The note that appears while the vehicle is on the slope. Later, the distance is shown in the same place.</returns>
    public static LevelAimNote Build(BoardAnim board)
    {
        var place = Ui.Group(board.Object, "Aim", Place.Bottom(0, 158, 740, 130));
        var note = board.Object.Add<LevelAimNote>();
        note.text = ScreenLook.Text(place, "Text", Place.Fill(), "", 64, outline: 10);
        note.panel = ScreenLook.Appear(place, text: RunText.Aim);
        note.panel.hideImmediatelyAtAwake = true;
        return note;
    }

    public void Tell(string key)
    {
        text.UseNonLocalizedTextInput = false;
        text.LocalizedStringKey = key;
        // The text is yellow during a run. In the menu it is white, because the ramp behind it may be yellow.
        text.Color = panel == null ? Color.White : ScreenLook.Sun;
        _isToShow = true;
    }

    /// <summary>
    /// Removes the note at once, because another text takes its place. Hiding the panel in the usual way would take a moment.
    /// </summary>
    public void End()
    {
        _isToShow = false;
        panel.OrNone()?.Object.SetActive(false);
    }

    protected override void FrameStep()
    {
        if (!_isToShow || panel == null || !GameManager.inGameplay)
            return;
        if (_shown > VisibleTime || GameManager.Instance is not { AttemptsPerLevel: <= MaxTries })
        {
            _isToShow = false;
            panel.Hide();
            return;
        }
        _waited += Time.Delta;
        // Wait while a lesson is shown in the same place.
        if (_waited < MenuTime || !RunTexts.HasRoom(RunText.Aim))
            return;
        _shown += Time.Delta;
        if (!panel.show)
            panel.Show();
    }
}
