using Palvane.CrossPromo;
using Palvane.CrossPromo.StandIns;

namespace Content.Tests.Start;

public class PromotionPageTests
{
    [Fact]
    public void Banner_shows_its_picture()
    {
        using var run = FreshRun.Start(new RunOptions { Pictures = true, PictureWidth = 180 });
        CrossPromoPages.Register();
        var file = Path.Combine(Folders.Persistent, "creative.png");
        File.WriteAllBytes(file, new Texture(1, 1, static () => [Color.Red]).EncodePng());
        NativeClasses.Find(Banner.JavaClassName).Call("ShowBanner", "id", "", $$"""{"$asset_path_0$":"file://{{file}}"}""");
        run.Step(2);
        Assert.Equal(Color.Red, GamePicture.Capture()!.GetPixel(90, 12));
    }
}
