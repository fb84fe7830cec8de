/*
 * Checks rewards for visiting social pages, the filter on addresses to open, and the screenshots
 * made for sharing. Visits and screenshots take several frames, so tests start them and step until
 * they can finish. OpenSharePanel stores a picture in the persistent folder, and the tests read
 * that file back to judge it.
 */
namespace Game.Tests.Flow;

public class SocialTests
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Visit_is_rewarded_only_if_it_lasts(int seconds, bool rewarded)
    {
        var claims = new List<SocialTypeEnum>();
        using var run = new FlowRun(main: static s =>
        {
            var social = s.Object("Social").Add<SocialController>();
            social.webUrls[(int)SocialTypeEnum.DISCORD] = "https://www.example.com/";
        }).Start();
        SocialController.IsSocialRewardClaimEvent += claims.Add;
        ApplicationPauseHelper.Create();
        run.Run.Step();
        SocialController.Instance!.ShowSocial(SocialTypeEnum.DISCORD);
        // At 60 frames a second the visit lasts one or two seconds, and the time needed for a
        // reward lies between them.
        run.Run.Step(seconds * 60);
        Assert.True(run.Run.TryPress("Back"));
        // The pointer is released before the last two frames, in which the return is noticed and
        // the reward claimed.
        run.Run.Pointer.Up();
        run.Run.Step(2);
        Assert.Equal(rewarded ? [SocialTypeEnum.DISCORD] : [], claims);
    }

    /// <summary>
    /// An address with a space still opens, as does a store link. A file address, an option-like
    /// text and a bare path are refused, which shows as no "page.opened" event.
    /// </summary>
    [Theory]
    [InlineData("https://www.example.com/a b", true)]
    [InlineData("market://details?id=com.example", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("-e", false)]
    [InlineData("/usr/bin/true", false)]
    public void Only_web_pages_and_stores_are_opened(string address, bool opened)
    {
        using var run = new FlowRun().Start();
        SystemAddress.Open(address);
        Assert.Equal(opened ? 1 : 0, run.Events("page.opened").Length);
    }

    [Fact]
    public void Screenshot_is_stored_once()
    {
        using var run = new FlowRun(main: static s =>
        {
            var shots = s.Object("Shots").Add<ScreenshotController>();
            shots.screenshotSize = (8, 4);
            shots.screenshotContent = s.Object("Stage");
            shots.screenshotCamera = s.Object("Camera").Add<Camera>();
        }).Start();
        var shots = ScreenshotController.Instance!;
        shots.OpenSharePanel();
        var second = new List<Texture?>();
        shots.TakeScreenshot(second.Add);
        // A second request during a running screenshot is answered at once with null instead of
        // being queued.
        Assert.Equal([null], second);
        run.Run.Step(5);
        var file = Path.Combine(Folders.Persistent, ScreenshotController.ScreenshotName);
        // Decoding replaces the 1 by 1 size, so the 8 by 4 found below comes from the file.
        var picture = new Texture(1, 1);
        Assert.True(picture.Decode(File.ReadAllBytes(file)));
        Assert.Equal((8, 4), (picture.Width, picture.Height));
        File.Delete(file);
        shots.OpenSharePanel();
        run.Run.Step(5);
        // The controller remembers that it stored the picture and doesn't look for the file, so
        // reopening the panel writes nothing.
        Assert.False(File.Exists(file));
    }

    [Fact]
    public void Another_screenshot_follows_a_change_during_the_first()
    {
        using var run = new FlowRun(main: static s => s.Object("Shots").Add<ScreenshotController>().screenshotSize = (8, 4)).Start();
        var shots = ScreenshotController.Instance!;
        shots.OpenSharePanel();
        for (var frame = 0; frame < 4; frame++)
        {
            // A new target in each frame outdates the picture being taken, so it must not count as
            // stored. The next opening has five quiet frames and succeeds.
            shots.SetCameraTarget(new SceneObject("Vehicle").Transform);
            run.Run.Step();
        }
        Assert.False(shots.IsStored);
        shots.OpenSharePanel();
        run.Run.Step(5);
        Assert.True(shots.IsStored);
        Assert.Empty(run.Run.Failures);
    }

    [Fact]
    public void Screenshot_is_upright_and_opaque()
    {
        // Real pictures are needed here because single pixels are checked.
        using var run = FreshRun.Start(new RunOptions { Pictures = true, PictureWidth = 90 });
        ScreenshotController controller = null!;
        run.Load(s =>
        {
            controller = s.Object("Screenshots").Add<ScreenshotController>();
            var camera = s.Object("Camera", at: new(0, 0, -10)).Add<Camera>();
            camera.Enabled = false;
            camera.Orthographic = true;
            camera.HalfHeight = 5;
            camera.Clear = CameraClear.Color;
            // The background is fully transparent, so an alpha of 1 in the file shows that the
            // screenshot is made opaque.
            camera.ClearColor = default;
            controller.screenshotCamera = camera;
            var stage = controller.screenshotContent = s.Object("Stage");
            s.Object("Lamp", stage, new(0, 3, 0))
                .Add<MeshRenderer>()
                .Show(
                    new MeshBuilder { Variation = 0 }
                        .Box(default, new(4))
                        .Build("lamp"),
                    new Surface { Light = SurfaceLight.Unlit, Color = Color.Red }.Make("lamp")
                );
        });
        controller.OpenSharePanel();
        run.Step(5);
        var file = new Texture(1, 1);
        Assert.True(file.Decode(File.ReadAllBytes(Path.Combine(Folders.Persistent, ScreenshotController.ScreenshotName))));
        // No size is set in this test, so this is the controller's default, independent of the
        // picture width of 90.
        Assert.Equal((1024, 1024), (file.Width, file.Height));
        // The view is 10 units high, from -5 to 5. Row 800 of 1024 lies at about 2.8, inside the
        // lamp, which spans 1 to 5. Row 200 lies at about -3, in the background. An upside-down
        // picture would swap the two.
        Assert.True(file.GetPixel(512, 800).R > 0.8f && file.GetPixel(512, 200).R < 0.1f);
        Assert.Equal((1, 1), (file.GetPixel(512, 800).A, file.GetPixel(512, 200).A));
    }
}
