namespace GameContent;

/// <summary>
/// Brings the patients into the clinic. If the clinic is a bonus level of the game, only the current level's patient comes. Otherwise, all
/// patients come in turn.
/// </summary>
internal sealed class Rounds : Component
{
    /// <summary>Time from the end of a treatment until its result is shown, in seconds. Players see the patient first.</summary>
    private const double ReportDelay = 1.4;

    public MiniGameBase[] treatments = [];

    /// <summary>Whether the clinic is a bonus level of the game.</summary>
    public bool isVisit;
    public Camera camera = null!;
    public Light lamp = null!;
    public ToolButtons tools = null!;

    // The card that shows the result after each patient. Null in bonus levels, which have a result screen of their own.
    public GuiRectAnim? report;
    public SceneObject? good;
    public SceneObject? bad;
    public UiText? coins;

    private int _current;

    protected override void OnFirstFrame()
    {
        Scenes.Active.Lighting.ShadowFocus = camera.Transform;
        foreach (var light in Search.All<Light>(inactive: true))
            light.Enabled = light == lamp;
        Begin(isVisit ? (Levels.Reached - 1) % treatments.Length : 0);
    }

    private void Begin(int number)
    {
        _current = number;
        var game = treatments[number];
        game.OnWinMGEvent.Add(End);
        game.OnLoseMGEvent.Add(End);
        game.Object.SetActive(true);
        if (MiniGameManager.Instance is { } manager)
        {
            manager.ShowMiniGameUI();
            manager.SetTotalProgressBar(0);
            manager.SetPatienceBar(1);
        }
        tools.Show(number);
        EventLines.Write("treatment.began", ("name", game.Name));
        if (game is DoctorMiniGame quiet)
            StartRoutine(Offer(quiet));
    }

    /// <summary>
    /// Opens the screen on which the player chooses a tool. If the patient's heart has stopped, the treatment starts at once, without this
    /// choice.
    /// </summary>
    private static IEnumerator Offer(DoctorMiniGame game)
    {
        yield return null;
        if (game.isDefibrillator)
            MiniGameManager.Instance?.StartMiniGame();
        else
            PreGameplayBoard.Instance?.StartPreGameplay();
    }

    private void End()
    {
        var game = treatments[_current];
        EventLines.Write("treatment.ended", ("name", game.Name), ("won", game.isWin), ("coins", (int)MiniGameBase.collectedReward));
        if (report != null)
            StartRoutine(Report(game.isWin));
    }

    private IEnumerator Report(bool isWin)
    {
        yield return Wait.RealSeconds(ReportDelay);
        good.OrNone()?.SetActive(isWin);
        bad.OrNone()?.SetActive(!isWin);
        coins.OrNone()?.Text = ((int)MiniGameBase.collectedReward).ToString("N0", System.Globalization.CultureInfo.InvariantCulture);
        SfxManager.Instance?.PlaySound(isWin ? ClipType.fanfare : ClipType.resultPageShow);
        report.OrNone()?.Show();
    }

    /// <summary>Brings in the next patient. After the last patient, the first one comes again.</summary>
    public void Next()
    {
        if (report == null || !report.show)
            return;
        report.Hide();
        if (_current + 1 == treatments.Length)
        {
            Scenes.Load(Clinic.Name);
            return;
        }
        treatments[_current].Object.SetActive(false);
        Begin(_current + 1);
    }
}
