using GameContent;

namespace Content.Tests.Scenes;

public class LateTapTests
{
    [Fact]
    public void A_button_that_comes_in_under_a_restless_finger_waits_until_it_rests()
    {
        using var run = FreshRun.Start();
        Button button = null!;
        run.Load(s =>
        {
            button = Ui.Element<Button>(Ui.Canvas("Canvas"), "Get", Place.Sized(200, 100));
            var slide = button.Object.Add<GuiRectAnim>();
            slide.hideImmediatelyAtAwake = slide.disableObjectOnHide = true;
            button.Object.Add<LateTap>();
        });
        button.Get<GuiRectAnim>()!.Show();
        for (var tap = 0; tap < 6; tap++)
        {
            run.Pointer.Down(540, 300);
            run.Step(6);
            run.Pointer.Up();
            run.Step(14);
            Assert.False(button.Interactable);
        }
        run.Step(20);
        Assert.True(button.Interactable);
    }
}
