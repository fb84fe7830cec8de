/*
 * Follows one level at a time: each level load drops the old subscriptions through Leave, then
 * subscribes to the current car and the parked cars found in the scene. Jumps and destroyed cars
 * arrive as events, while finished throws are noticed by polling the slingshot's index each frame.
 */
namespace Game;

/// <summary>Writes to the log what happens to the cars of the side view, one line per event.</summary>
public sealed class SideViewReporter : Component
{
    private CarController? _car;
    private SceneCar2D[] _targets = [];
    private int _thrown;

    protected override void OnCreated() => LevelSelectController.LevelLoadedEvent += Follow;

    protected override void OnDestroyed()
    {
        LevelSelectController.LevelLoadedEvent -= Follow;
        Leave();
    }

    private void Follow(string levelName, bool success, SceneObject[]? rootObjects)
    {
        Leave();
        _car = CarController.Instance;
        _car.OrNone()?.OnJump += ReportJump;
        _thrown = 0;
        _targets = [.. Search.All<SceneCar2D>()];
        foreach (var target in _targets)
            target.OnCarDestroy += ReportHit;
    }

    private void Leave()
    {
        _car.OrNone()?.OnJump -= ReportJump;
        foreach (var target in _targets)
            target.OrNone()?.OnCarDestroy -= ReportHit;
    }

    protected override void FrameStep()
    {
        // Only a rise of the index writes a line: going from 0 to 1 reports thrown = 1, and later
        // frames stay silent until it reaches 2.
        if (SlingshotController.Instance is not { } slingshot || slingshot.currentCarIndex <= _thrown)
            return;
        _thrown = slingshot.currentCarIndex;
        EventLines.Write("shot.ended", ("thrown", _thrown), ("of", slingshot.carsCount));
    }

    private void ReportJump() => EventLines.Write("vehicle.jumped", ("speed", _car!.MyVelocity.Length()));

    /// <summary>
    /// The car just hit already counts as destroyed, so the first of three targets reports left =
    /// 2.
    /// </summary>
    private void ReportHit() =>
        EventLines.Write("target.destroyed", ("left", _targets.Count(static target => target != null && !target.IsDestroyed)));
}
