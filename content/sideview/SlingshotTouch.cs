using System.Globalization;

namespace GameContent;

/// <summary>Passes touches on to the slingshot of the level, and shows how many cars there are to hit.</summary>
internal sealed class SlingshotTouch : Component
{
    public UiText? points;
    public LiveOpsManager? missions;

    protected override void OnCreated() => LevelSelectController.LevelLoadedEvent += CountCars;

    protected override void OnDestroyed() => LevelSelectController.LevelLoadedEvent -= CountCars;

    private void CountCars(string levelName, bool success, SceneObject[]? rootObjects) =>
        points!.Text = "0/" + Search.All<SceneCar2D>().Count.ToString(CultureInfo.InvariantCulture);

    public void Down()
    {
        // Show the pouch again, because the player may have looked ahead with the scrollbar.
        missions!.cameraScrollbar!.Value = 0;
        SlingshotController.Instance?.OnSlingshotDown();
    }

    public void Up() => SlingshotController.Instance?.OnSlingshotUp();
}
