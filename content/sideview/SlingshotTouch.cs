using System.Globalization;

namespace GameContent;

/// <summary>
/// Pulls the slingshot of the level when the finger drags its car, and shows how many cars there are to hit. Taps don't throw a car.
/// </summary>
internal sealed class SlingshotTouch : Component
{
    /// <summary>
    /// Touches within this distance of the car count as touches on the slingshot, as a fraction of the screen's height. This area also
    /// includes the hand that shows how to pull.
    /// </summary>
    private const float Reach = 0.32f;

    /// <summary>The pull begins when the finger has moved this far, as a fraction of the screen's height.</summary>
    private const float TapRange = 0.02f;

    public UiText? points;
    public LiveOpsManager? missions;

    /// <summary>Where the finger has touched the slingshot. Null as soon as the pull begins.</summary>
    private Vector2? _touch;

    protected override void OnCreated() => LevelSelectController.LevelLoadedEvent += CountCars;

    protected override void OnDestroyed() => LevelSelectController.LevelLoadedEvent -= CountCars;

    private void CountCars(string levelName, bool success, SceneObject[]? rootObjects) =>
        points!.Text = "0/" + Search.All<SceneCar2D>().Count.ToString(CultureInfo.InvariantCulture);

    public void Down()
    {
        if (
            SlingshotController.Instance?.CurrentCar is { afterJump: false } car
            && IsNear(Camera.Main!.WorldToScreen(car.Transform.Position).xy(), Reach)
        )
            _touch = PlayerInput.PointerPosition;
    }

    private static bool IsNear(Vector2 place, float range) =>
        Vector2.Distance(PlayerInput.PointerPosition, place) < range * Screen.Height;

    protected override void FrameStep()
    {
        if (_touch is not { } touch || IsNear(touch, TapRange))
            return;
        _touch = null;
        // Show the pouch again, because the player may have looked ahead with the scrollbar.
        missions!.cameraScrollbar!.Value = 0;
        SlingshotController.Instance?.OnSlingshotDown();
    }

    public void Up()
    {
        _touch = null;
        SlingshotController.Instance?.OnSlingshotUp();
    }
}
