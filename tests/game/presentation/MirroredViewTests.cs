namespace Game.Tests.Presentation;

public sealed class MirroredViewTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start();

    public void Dispose()
    {
        CameraMirrorController.CameraMirrorVerticalEnabled = false;
        _run.Dispose();
    }

    [Fact]
    public void Mirror_button_mirrors_the_view_but_keeps_texts_readable()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Object.Add<CameraMirror>();
        var sign = new SceneObject("Sign");
        sign.Transform.LocalScale = new Vector3(2, 3, 4);
        var inactive = new SceneObject("Setup");
        inactive.SetActive(false);
        inactive.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [sign.Transform];
        inactive.SetActive(true);
        var button = new SceneObject("Button").Add<CameraMirrorButton>();
        var right = new Vector3(1, 0, 10);
        var place = camera.WorldToViewport(right).X;

        button.VerticalCameraMirrorClicked();
        Assert.Equal(1 - place, camera.WorldToViewport(right).X, 0.0001f);
        Assert.Equal(new Vector3(-2, 3, 4), sign.Transform.LocalScale);
        Assert.Equal(1, Preferences.Get("CameraMirrorVertical", 0));
        // The field of view can still change while mirrored.
        camera.FieldOfView = 90;
        Assert.Equal(0.5f - 0.5f / (10 * camera.Aspect), camera.WorldToViewport(right).X, 0.0001f);

        button.VerticalCameraMirrorClicked();
        Assert.Equal(0.5f + 0.5f / (10 * camera.Aspect), camera.WorldToViewport(right).X, 0.0001f);
        Assert.Equal((2f, 0), (sign.Transform.LocalScale.X, Preferences.Get("CameraMirrorVertical", 1)));
    }
}
