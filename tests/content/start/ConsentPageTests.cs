using GameContent;
using Palvane;
using Palvane.Engine;
using Palvane.Privacy;

namespace Content.Tests.Start;

public class ConsentPageTests
{
    [Fact]
    public void Player_can_withdraw_a_consent_while_the_game_is_paused()
    {
        using (var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() }))
        {
            run.Load("Main");
            run.Step(10);
            var service = Core.GetService<IConsentService>()!;
            Assert.Equal(ConsentStatus.Granted, service.GetConsentStatus(Palvane.Facebook.FacebookService.UsercentricsServiceId));
            var frame = Time.Frame;

            var management = service.OpenConsentManagementAsync();
            run.Step();
            Press("Social network");
            Assert.Equal(frame, Time.Frame);
            Press("Advertisements");
            Press("Done");

            Assert.True(management.IsCompletedSuccessfully);
            Assert.Equal(ConsentStatus.Denied, service.GetConsentStatus(Palvane.Facebook.FacebookService.UsercentricsServiceId));
            // One decision covers all advertising services.
            Assert.Equal(
                (ConsentStatus.Denied, ConsentStatus.Denied),
                (service.GetConsentStatus("9dchbL797"), service.GetConsentStatus("ax0Nljnj2szF_r"))
            );

            void Press(string button)
            {
                Assert.True(run.TryPress(button));
                run.Pointer.Up();
                run.Step(3);
            }
        }
    }
}
