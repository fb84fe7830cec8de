namespace GameContent;

/// <summary>
/// Words in the scene are for who aims: near an eye that flies with a car, or comes back from it, they would fill the picture.
/// </summary>
internal sealed class BetweenShots : Component
{
    public SceneObject words = null!;

    /// <summary>The sign for how far the pouch is drawn, and what it says: nothing until then.</summary>
    public SceneObject percent = null!;
    public TextMesh number = null!;

    /// <summary>Until then: later the way of the car is shown there.</summary>
    public SceneObject hint = null!, targets = null!;

    /// <summary>With the next car in it: the first sign goes with it.</summary>
    public Transform pouch = null!;

    /// <summary>The slingshot, which would stand between the eye and a car that has just left it.</summary>
    public Renderer[] fork = [];

    /// <summary>From the pouch to its sign.</summary>
    private static readonly Vector3 AboveCar = new(0, 3, 0);

    private ShotEye? _eye;

    protected override void OnFirstFrame() => _eye = Search.First<ShotEye>();

    protected override void LateStep()
    {
        words.SetActive(_eye.OrNone() is { IsAtSlingshot: true } && LiveOpsManager.Instance is not { win: true });
        percent.SetActive(number.Text.Length > 0);
        percent.Transform.Position = pouch.Position + AboveCar;
        hint.SetActive(!percent.ActiveSelf);
        targets.SetActive(!percent.ActiveSelf);
    }

    public void ShowFork(bool on)
    {
        foreach (var part in fork)
            part.Enabled = on;
    }
}
