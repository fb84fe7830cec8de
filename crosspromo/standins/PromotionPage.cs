/*
 * Shows an interstitial or rewarded promotion with an install and a close button. Both kinds take
 * the same path and differ only in the delay before closing, which CrossPromoPages sets to 2 or 5.
 */
namespace Palvane.CrossPromo.StandIns;

/// <summary>A full-screen promotion.</summary>
internal sealed class PromotionPage(double secondsToClose) : Promotion
{
    protected override object? Answer(string method, object?[] arguments)
    {
        if (method is not ("ShowInterstitial" or "ShowRewarded"))
            return base.Answer(method, arguments);
        var id = (string)arguments[0]!;
        var page = new Page("promotion") { Background = Night };
        var canBeShown = TryAddCreative(page, new Rect(60, 480, 960, 1300), (string)arguments[2]!);
        if (canBeShown)
        {
            page.Button(
                "Install",
                new Rect(190, 260, 700, 150),
                Strong,
                Words.Say("unlock", "Get"),
                60,
                Color.White,
                () => Tell(id, "click"),
                keepsOpen: true
            );
            AddClose(page, id, secondsToClose);
            page.Open();
        }
        // Sent in both cases. After "false" no page was opened, so no "hidden" event follows.
        TellLater(id, "shown", canBeShown ? "true" : "false");
        return null;
    }
}
