namespace Game;

/// <summary>A tip at a certain point of the side-view course. Time stops or slows down until the next tap.</summary>
public sealed class MiniTouchTutorial : Component
{
    public const string carLayerName = "car2D";

    private const float LeavesTime = -0.001f;

    private static int carLayer = -1;

    /// <summary>Whether the tip appears only while the player holds the screen.</summary>
    public bool onlyWhenInputHeld;

    /// <summary>Shows the tip only until the player has started this many runs.</summary>
    public int showUntilGameAttempts = 1;

    public SceneObject? tutorialContent;

    /// <summary>Time scale while the tip is visible. If negative, time does not change.</summary>
    public float tutorialTimeScale;

    private bool wasShowed;
    private bool waitForInput;
    private float timeScaleBackup = -1;

    protected override void OnCreated()
    {
        if (carLayer == -1)
            carLayer = Layers.Index(carLayerName);
        tutorialContent.OrNone()?.SetActive(false);
        if (GameManager.Instance is not { } game || game.AttemptsCounter < showUntilGameAttempts)
            return;
        wasShowed = true;
        Enabled = false;
    }

    protected override void TriggerBegan2D(Collider2D other) => Entered(other);

    protected override void TriggerStays2D(Collider2D other) => Entered(other);

    private void Entered(Collider2D other)
    {
        if (other.Object.Layer == carLayer)
            TryShowTutorial();
    }

    public void TryShowTutorial()
    {
        if (wasShowed || onlyWhenInputHeld && !PlayerInput.AnyHeld)
            return;
        wasShowed = true;
        waitForInput = true;
        tutorialContent.OrNone()?.SetActive(true);
        if (tutorialTimeScale < LeavesTime)
            return;
        timeScaleBackup = Time.Scale;
        Time.Scale = tutorialTimeScale;
    }

    protected override void FrameStep()
    {
        if (!waitForInput || !PlayerInput.AnyDown)
            return;
        waitForInput = false;
        HideTutorial();
    }

    public void HideTutorial()
    {
        tutorialContent.OrNone()?.SetActive(false);
        if (timeScaleBackup > LeavesTime)
            Time.Scale = timeScaleBackup;
        Enabled = false;
    }
}
