namespace GameContent;

/// <summary>
/// Shows the signs at the slingshot only while the player aims. Otherwise they would fill the frame of a camera that follows a flying car.
/// </summary>
internal sealed class SlingshotSigns : Component
{
    public SceneObject words = null!;

    /// <summary>The sign that shows how far the pouch is pulled back, in per cent. Hidden while its text is empty.</summary>
    public SceneObject percent = null!;
    public TextMesh number = null!;

    /// <summary>
    /// Signs that are hidden as soon as the player pulls the pouch back, because the aiming dots appear in their place.
    /// </summary>
    public SceneObject hint = null!, targets = null!;

    /// <summary>The slingshot's pouch, which holds the next car. The sign <see cref="percent"/> moves with it.</summary>
    public Transform pouch = null!;

    /// <summary>Parts of the slingshot, hidden while they would stand between the camera and a car that has just been shot.</summary>
    public Renderer[] fork = [];

    /// <summary>Offset from the pouch to the sign <see cref="percent"/>, in metres.</summary>
    private static readonly Vector3 PercentOffset = new(0, 3, 0);

    private ShotCamera? _camera;

    protected override void OnFirstFrame() => _camera = Search.First<ShotCamera>();

    protected override void LateStep()
    {
        words.SetActive(_camera.OrNone() is { IsAtSlingshot: true } && LiveOpsManager.Instance is not { win: true });
        percent.SetActive(number.Text.Length > 0);
        percent.Transform.Position = pouch.Position + PercentOffset;
        hint.SetActive(!percent.ActiveSelf);
        targets.SetActive(!percent.ActiveSelf);
    }

    public void ShowFork(bool on)
    {
        foreach (var part in fork)
            part.Enabled = on;
    }
}
