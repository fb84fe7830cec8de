namespace GameContent;

/// <summary>Brings in the patients: one for each visit, or all of them in turn.</summary>
internal sealed class Rounds : Component
{
    private const double LastLook = 1.4;

    /// <summary>In the preferences: how many were cured on visits.</summary>
    private const string CuredKey = "clinicCured";

    public MiniGameBase[] treatments = [];
    /// <summary>Whoever was not cured is there again the next time.</summary>
    public bool isVisit;
    public Camera eye = null!;
    public Light lamp = null!;
    public ToolButtons tools = null!;

    // How it went; only where nobody else says so.
    public GuiRectAnim? report;
    public SceneObject? good;
    public SceneObject? bad;
    public UiText? coins;

    private int _current;

    protected override void OnFirstFrame()
    {
        Scenes.Active.Lighting.ShadowFocus = eye.Transform;
        foreach (var light in Search.All<Light>(inactive: true))
            light.Enabled = light == lamp;
        Begin(isVisit ? Preferences.Get(CuredKey, 0) % treatments.Length : 0);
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

    /// <summary>This kind asks for no tools by itself. A heart that stands still cannot wait for the choice of one.</summary>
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
        if (isVisit && game.isWin)
            Preferences.Set(CuredKey, Preferences.Get(CuredKey, 0) + 1);
        if (report != null)
            StartRoutine(Report(game.isWin));
    }

    private IEnumerator Report(bool isWin)
    {
        yield return Wait.RealSeconds(LastLook);
        good.OrNone()?.SetActive(isWin);
        bad.OrNone()?.SetActive(!isWin);
        coins.OrNone()?.Text = ((int)MiniGameBase.collectedReward).ToString("N0", System.Globalization.CultureInfo.InvariantCulture);
        SfxManager.Instance?.PlaySound(isWin ? ClipType.fanfare : ClipType.resultPageShow);
        report.OrNone()?.Show();
    }

    /// <summary>A patient is treated once: after the last the clinic opens anew.</summary>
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
