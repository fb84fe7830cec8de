namespace Game.Tests.Flow;

public class SocialTests
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void A_visit_that_lasts_is_rewarded(int seconds, bool rewarded)
    {
        var claims = new List<SocialTypeEnum>();
        SocialController.IsSocialRewardClaimEvent += claims.Add;
        using var run = new FlowRun(main: static s =>
        {
            var social = s.Object("Social").Add<SocialController>();
            social.webUrls[(int)SocialTypeEnum.DISCORD] = "https://www.example.com/";
        }).Start();
        ApplicationPauseHelper.Create();
        run.Run.Step();
        SocialController.Instance!.ShowSocial(SocialTypeEnum.DISCORD);
        run.Run.Step(seconds * 60);
        Assert.True(run.Run.TryPress("Back"));
        run.Run.Pointer.Up();
        run.Run.Step(2);
        SocialController.IsSocialRewardClaimEvent -= claims.Add;
        Assert.Equal(rewarded ? [SocialTypeEnum.DISCORD] : [], claims);
    }

    [Theory]
    [InlineData("https://www.example.com/a b", true)]
    [InlineData("market://details?id=com.example", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("-e", false)]
    [InlineData("/usr/bin/true", false)]
    public void Only_pages_and_stores_are_opened(string address, bool opened)
    {
        using var run = new FlowRun().Start();
        SystemAddress.Open(address);
        Assert.Equal(opened ? 1 : 0, run.Events("page.opened").Length);
    }

    [Fact]
    public void A_screenshot_is_stored_once()
    {
        using var run = new FlowRun(main: static s =>
        {
            var shots = s.Object("Shots").Add<ScreenshotController>();
            shots.screenshotSize = (8, 4);
            shots.screenshotContent = s.Object("Stage");
            shots.screenshotCamera = s.Object("Eye").Add<Camera>();
        }).Start();
        var shots = ScreenshotController.Instance!;
        shots.OpenSharePanel();
        var second = new List<Texture?>();
        shots.TakeScreenshot(second.Add);
        Assert.Equal([null], second);
        run.Run.Step(5);
        var file = Path.Combine(Folders.Persistent, ScreenshotController.ScreenshotName);
        var picture = new Texture(1, 1);
        Assert.True(picture.Decode(File.ReadAllBytes(file)));
        Assert.Equal((8, 4), (picture.Width, picture.Height));
        File.Delete(file);
        shots.OpenSharePanel();
        run.Run.Step(5);
        Assert.False(File.Exists(file));
    }
}
