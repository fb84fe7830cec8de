namespace Game.Tests.Ads;

public class PlacementTests
{
    // The layout has one part for screens with a shape of 6:5 and one for all other screens.
    [Theory]
    [InlineData(1.2f, true, false)]
    [InlineData(1.25f, false, true)]
    public void Layout_part_for_the_screen_s_shape_replaces_the_standard_one(float aspectRatio, bool exact, bool standard)
    {
        using var run = FreshRun.Start();
        var place = new SceneObject("Place").Add<GoogleImmersiveAdsPlacementUI>();
        Assert.False(place.Object.ActiveSelf);
        var parts = new[] { new SceneObject("Exact"), new SceneObject("Standard") };
        place.placementsContent =
        [
            new() { content = [parts[0]] },
            new() { content = [parts[1]], useAsDefault = true, placementAspectRatio = new() { width = 1, height = 1 } },
        ];
        place.SetPlacementContent(aspectRatio);
        Assert.Equal((exact, standard), (parts[0].ActiveSelf, parts[1].ActiveSelf));
    }

    [Fact]
    public void Video_button_shows_a_ticket_as_soon_as_the_player_has_one()
    {
        TicketIconContent icon = null!;
        using var ads = new AdsRun(main: s =>
        {
            s.Object("Wallets").Add<CoinsManager>();
            icon = s.Object("Button").Add<TicketIconContent>();
            icon.videoContents = [s.Object("Video"), null];
            icon.ticketContents = [s.Object("Ticket")];
        });
        CoinsManager.Instance!.AddTickets(1, true, false);
        Assert.Equal((false, true), (icon.videoContents[0]!.ActiveSelf, icon.ticketContents[0]!.ActiveSelf));
        CoinsManager.Instance.SpendTickets(1);
        Assert.Equal((true, false), (icon.videoContents[0]!.ActiveSelf, icon.ticketContents[0]!.ActiveSelf));
    }
}
