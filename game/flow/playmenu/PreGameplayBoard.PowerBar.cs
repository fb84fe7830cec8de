namespace Game;

// While a button that starts the run is pressed, a bar moves up and down. The run starts with the power that the bar shows on
// release.
public sealed partial class PreGameplayBoard
{
    private const double PowerBarWaits = 0.66;
    private const double PowerBarRests = 0.2;

    public bool usePowerBar;

    public SceneObject[] powerBarPerButtonParent = [];

    public Image[] powerBarImageFills = [];
    public GuiImageAnim[] powerBarImageAnims = [];
    public float powerFactor = 1;

    private bool buttonDown;
    private Routine? _powerBar;

    private void StartPowerBar(int buttonIndex)
    {
        buttonDown = true;
        if (!HudEnabled)
            return;
        for (var i = 0; i < powerBarPerButtonParent.Length; i++)
            powerBarPerButtonParent[i].SetActive(i == buttonIndex);
        powerBarImageAnims.Show();
        _powerBar = StartRoutine(RunPowerBar());
        if (PlayerInput.PointerHeld)
            StartRoutine(EndWithPress());
    }

    /// <summary>Stops the power bar when the finger is lifted outside of the button, where it causes no click.</summary>
    private IEnumerator EndWithPress()
    {
        while (PlayerInput.PointerHeld)
            yield return null;
        if (!buttonDown)
            yield break;
        StopPowerBar();
        powerFactor = 1;
        powerBarPerButtonParent.SetActive(false);
    }

    private IEnumerator RunPowerBar()
    {
        yield return Wait.RealSeconds(PowerBarWaits);
        powerFactor = 1;
        var direction = -1;
        while (true)
        {
            powerFactor = Maths.Clamp01(powerFactor + direction * Time.Delta);
            foreach (var fill in powerBarImageFills)
                fill.FillAmount = powerFactor;
            if (powerFactor <= 0)
                direction = 1;
            else if (powerFactor >= 1)
            {
                direction = -1;
                yield return Wait.RealSeconds(PowerBarRests);
                continue;
            }
            yield return null;
        }
    }

    private float StopPowerBar()
    {
        buttonDown = false;
        if (_powerBar is not null)
            StopRoutine(_powerBar);
        _powerBar = null;
        StartRoutine(HidePowerBar());
        return powerFactor;
    }

    private IEnumerator HidePowerBar()
    {
        yield return Wait.RealSeconds(PowerBarWaits);
        // The player may already hold the next button and need its bar.
        if (!buttonDown)
            powerBarImageAnims.Hide();
    }
}
