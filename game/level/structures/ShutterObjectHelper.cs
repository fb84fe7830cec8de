/*
 * Starts with the simple object shown and its own frame step off. The gameplay start event turns
 * the step on, and it then measures the distance to the current vehicle until that falls below
 * switchDistance. After the swap, the step switches itself off again.
 */
namespace Game;

/// <summary>Shows a simple object from afar, and replaces it by a breakable version when the vehicle is near.</summary>
public sealed class ShutterObjectHelper : Component
{
    public SceneObject? simpleObject;
    public SceneObject? shutterObject;
    public float switchDistance = 50;

    private GameManager? _game;

    protected override void OnCreated()
    {
        _game = GameManager.Instance;
        _game.OrNone()?.OnGameplayStart += Watch;
        Show(false);
        // This stops only the frame step; the event handler can still run and enable it.
        Enabled = false;
    }

    protected override void OnDestroyed()
    {
        _game.OrNone()?.OnGameplayStart -= Watch;
    }

    private void Watch() => Enabled = true;

    private void Show(bool breakable)
    {
        simpleObject.OrNone()?.SetActive(!breakable);
        shutterObject.OrNone()?.SetActive(breakable);
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle
            || Vector3.Distance(Transform.Position, vehicle.rigid.Position) >= switchDistance)
            return;
        Show(true);
        Enabled = false;
    }
}
