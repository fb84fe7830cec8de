using Palvane.Localization;

namespace GameContent;

/// <summary>Says what is to be done on this level alone.</summary>
internal sealed class LevelAimNote : Component
{
    /// <summary>Seconds, while the vehicle is on its ramp.</summary>
    private const double Shown = 2.2;

    /// <summary>Seconds until the menu, which says the same, has left the picture.</summary>
    private const double Wait = 0.5;

    /// <summary>Who has lost so often knows it.</summary>
    private const int Tries = 2;

    public Label text = null!;

    /// <summary>Comes up when a run begins; none: the text is always there.</summary>
    public GuiRectAnim? panel;

    private bool _isToShow;
    private double _waited;
    private double _shown;

    /// <returns>The note that comes up on the slope, where the distance is told later.</returns>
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
        // In the menu it stands on the deck, which may be as yellow.
        text.Color = panel == null ? Color.White : ScreenLook.Sun;
        _isToShow = true;
    }

    /// <summary>Something else is told in its place from now on.</summary>
    public void End()
    {
        _isToShow = false;
        panel.OrNone()?.HideImmediately();
    }

    protected override void FrameStep()
    {
        if (!_isToShow || panel == null || !GameManager.inGameplay)
            return;
        if (_shown > Shown || GameManager.Instance is not { AttemptsPerLevel: <= Tries })
        {
            _isToShow = false;
            panel.Hide();
            return;
        }
        _waited += Time.Delta;
        // A lesson is told in the same place, and this note after it.
        if (_waited < Wait || !RunTexts.HasRoom(RunText.Aim))
            return;
        _shown += Time.Delta;
        if (!panel.show)
            panel.Show();
    }
}
