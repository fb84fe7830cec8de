/*
 * Builds a page with one button per promoted game, taken from the current MoreGamesController, and
 * reports taps and impressions as JSON. Other calls go to Promotion, which stores the listener;
 * until that is set, events are dropped.
 */
using System.Globalization;

namespace Palvane.CrossPromo.StandIns;

/// <summary>Shows all promoted games as a plain list, instead of the web page from the server.</summary>
internal sealed class ProductPage : Promotion
{
    private const int MaxProducts = 7;
    private const float RowHeight = 190;

    protected override object? Answer(string method, object?[] arguments)
    {
        if (method != "ShowMoreGames")
            return base.Answer(method, arguments);
        var id = (string)arguments[0]!;
        // A current controller must exist. Games after the seventh are neither shown nor counted
        // as impressions.
        var products = MoreGamesController.Current!.ProductIds.Take(MaxProducts).ToList();
        var page = new Page("more games") { Background = Night }
            .Text(new Rect(60, 1640, 960, 180), Words.Say("more_games", "More games"), 96, Color.White);
        for (var i = 0; i < products.Count; i++)
        {
            var product = products[i];
            // Rows go down in steps of 190: the first is at 1440, the seventh at 1440 - 6 * 190 =
            // 300, clear of the close button, which spans 90 to 200.
            page.Button(
                product, new Rect(90, 1440 - i * RowHeight, 900, RowHeight - 40), Strong, NameOf(product), 64, Color.White,
                () => Tell(id, "click", Json.SerializeToString(new MoreGamesClickCallbackData { platformId = product })), keepsOpen: true);
        }
        AddClose(page, id, after: 0);
        page.Open();
        TellLater(id, "shown", "true");
        TellLater(id, "impression", Json.SerializeToString(new MoreGamesImpressionCallbackData { platformIds = products }));
        return null;
    }

    /// <summary>Returns the name of a game, taken from the end of its package name.</summary>
    private static string NameOf(string product) =>
        CultureInfo.InvariantCulture.TextInfo.ToTitleCase(product[(product.LastIndexOf('.') + 1)..]);
}
