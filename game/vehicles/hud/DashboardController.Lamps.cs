namespace Game;

// The lamps of the cockpit: they blink or light up one after another, and flicker at random after a crash.
public sealed partial class DashboardController
{
    private const int RunningLamps = 4;
    private const int RareLampSteps = 10;

    private static readonly Wait[] LampPauses = [Wait.RealSeconds(0.66), Wait.RealSeconds(0.25), Wait.RealSeconds(0)];

    public SceneObject[] whiteNoiseObjectsToEnable = [];
    public SceneObject[] whiteNoiseObjectsToDisable = [];
    public SceneObject[] whiteNoiseObjectsToAnim = [];

    /// <summary>Lamps that blink at random.</summary>
    public SceneObject[] lights0 = [];

    /// <summary>Four lamps that go on and off one after another.</summary>
    public SceneObject[] lights1 = [];

    /// <summary>
    /// Warning lamps. The first two flash now and then, and alternate after a crash. The last one stays on after a crash.
    /// </summary>
    public SceneObject[] lights2 = [];

    /// <summary>A row of lamps that light up one after another.</summary>
    public SceneObject[] lights3 = [];

    private bool _enableWhiteNoise;
    private bool _whiteNoisePhase0;
    private int _lights2Index;
    private int _lights3Index;

    private void Crash()
    {
        _enableWhiteNoise = true;
        foreach (var item in whiteNoiseObjectsToEnable)
            item.OrNone()?.SetActive(true);
        foreach (var item in whiteNoiseObjectsToDisable)
            item.OrNone()?.SetActive(false);
        Show(lights2, lights2.Length - 1, true);
        brokenGlass.OrNone()?.Show();
        foreach (var ornament in dashboardWunderZentrikBaums)
            ornament.OrNone()?.EnableCrash();
    }

    private void FlickerNoise()
    {
        for (var i = 0; i < whiteNoiseObjectsToEnable.Length && i < whiteNoiseObjectsToAnim.Length; i++)
            Show(whiteNoiseObjectsToAnim, i, _whiteNoisePhase0);
        _whiteNoisePhase0 = !_whiteNoisePhase0;
    }

    public void UpdateLights0()
    {
        if (lights0.Length == 0)
            return;
        var lamp = lights0[Chance.Range(0, lights0.Length)];
        if (lamp != null)
            lamp.SetActive(!lamp.ActiveSelf);
    }

    public void UpdateLights2()
    {
        Show(lights2, 0, _lights2Index == RareLampSteps - 2);
        Show(lights2, 1, _lights2Index == RareLampSteps - 1);
        _lights2Index = (_lights2Index + 1) % RareLampSteps;
    }

    public void UpdateLights2Collision()
    {
        _lights2Index = _lights2Index == 0 ? 1 : 0;
        Show(lights2, 0, _lights2Index == 0);
        Show(lights2, 1, _lights2Index == 1);
    }

    public void UpdateLights3()
    {
        if (lights3.Length == 0)
            return;
        _lights3Index = (_lights3Index + 1) % lights3.Length;
        for (var i = 0; i < lights3.Length; i++)
            Show(lights3, i, i == _lights3Index);
    }

    /// <summary>
    /// Lights the four lamps one after another, faster and faster and then slower again, until the run ends or the vehicle crashes.
    /// </summary>
    public IEnumerator EnableLights1()
    {
        yield return LampPauses[0];
        for (var round = 0; ; round++)
        {
            for (var step = 0; step < 2 * RunningLamps; step++)
            {
                if (!GameManager.inGameplay || _enableWhiteNoise)
                    yield break;
                Show(lights1, step % RunningLamps, step < RunningLamps);
                yield return LampPauses[round % LampPauses.Length];
            }
        }
    }

    private static void Show(SceneObject[] lamps, int index, bool on)
    {
        if (index >= 0 && index < lamps.Length)
            lamps[index].OrNone()?.SetActive(on);
    }
}
