/*
 * Build has Purse make a button for each currency, then adds the store opener to it and appends
 * its amount label to the labels the CoinsManager already holds.
 */
namespace GameContent;

/// <summary>Gems and tickets in the play menu. Each leads to its shelf of the store.</summary>
internal static class Purses
{
    // Below the ways at that edge.
    private const float Top = 880;
    private const float Width = 190;
    private const float Height = 78;

    public static void Build(SceneObject canvas, CoinsManager wallets)
    {
        var gems = Purse(canvas, "GemPurse", 0, ToolIcons.Gem, out var owned);
        wallets.gemsTxts = [.. wallets.gemsTxts, owned];
        var offer = gems.Add<ButtonOpenGemsStore>();
        offer.notificationContent = MenuWays.Badge(gems);
        // The count label lies inside the badge, so the badge must exist first.
        offer.notificationCountText = offer.notificationContent.Below<UiText>(inactive: true);

        // This call overwrites owned, so the gem label must already be in gemsTxts.
        var tickets = Purse(canvas, "TicketPurse", 1, ToolIcons.Ticket, out owned);
        wallets.ticketsTxts = [.. wallets.ticketsTxts, owned];
        tickets.Add<ButtonOpenTicketsStore>();
    }

    private static SceneObject Purse(SceneObject canvas, string name, int row, Sprite picture, out UiText owned)
    {
        // Rows stack downwards with a gap of 18: row 0 is at 880, row 1 at 880 + 96 = 976.
        var purse = Ui.Button(canvas, name, Place.TopRight(45, Top + row * (Height + 18), Width, Height), ScreenLook.Pill).Object;
        owned = Sheet.Sum(purse, Place.Fill(), 44, picture);
        ScreenLook.Slide(purse, GuiRectAnim.AnimDirection.right).hideImmediatelyAtAwake = true;
        var element = purse.Add<CommonBoardElement>();
        (element.showOnBoards, element.showFromGameAttempts) = ([Board.playMenu], 3);
        return purse;
    }
}
