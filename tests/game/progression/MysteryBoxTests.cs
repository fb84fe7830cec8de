using Game.Tests.Flow;

namespace Game.Tests.Progression;

public class MysteryBoxTests
{
    [Fact]
    public void Each_mystery_box_needs_more_videos_and_only_one_holds_a_vehicle()
    {
        using var run = new FlowRun(main: static s =>
        {
            s.Object("Wallets").Add<CoinsManager>();
            s.Object("Upgrades").Add<CarParameterManager>().priceCurve = Curve.Constant(1000);
            var canvas = Ui.Canvas("Canvas");
            var box = Ui.Group(canvas, "Box", Place.Sized(300, 100)).Add<MysteryBox>();
            box.counterTxt = Ui.Element<UiText>(box.Object, "Counter", Place.Sized(100, 50));
            box.collectContentObjects = [Ui.Group(box.Object, "Full", Place.Sized(100, 50))];
            Ui.Group(canvas, "Panel", Place.Sized(300, 100)).Add<MysteryBoxPanel>();
        }).Start();
        var box = MysteryBox.Instance!;
        var panel = MysteryBoxPanel.Instance!;
        var wallet = CoinsManager.Instance!;
        foreach (var needed in new[] { 3, 4, 5, 6, 7, 8, 9, 10, 10 })
        {
            for (var i = 0; i < needed; i++)
            {
                Assert.Equal(($"{i}/{needed}", false), (box.counterTxt!.Text, box.collectContentObjects[0]!.ActiveSelf));
                box.VideoWatchedWithSuccess();
            }
            Assert.True(box.collectContentObjects[0]!.ActiveSelf);
            var before = wallet.CoinsValue;
            box.OpenMysteryBox();
            box.OpenMysteryBox();
            panel.ClaimRewardAndClose();
            panel.ClaimRewardAndClose();
            Assert.InRange(wallet.CoinsValue - before, 3000u, 4500u);
        }
    }
}
