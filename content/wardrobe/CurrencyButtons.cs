namespace GameContent;

/// <summary>The buttons in the play menu that show how many gems and tickets the player has. Each opens its tab of the store.</summary>
internal static class CurrencyButtons
{
    /// <summary>
    /// How far the middle between the two buttons is to the right of the screen's middle, in pixels. The buttons are between the coin
    /// counter and the level number.
    /// </summary>
    private const float Middle = 27;

    /// <summary>Width of a button, in pixels.</summary>
    private const float Width = 148;

    /// <summary>Distance between the two buttons, in pixels.</summary>
    private const float Gap = 10;

    public static void Build(SceneObject canvas, CoinsManager wallets)
    {
        var gems = Purse(canvas, "GemPurse", -1, ToolIcons.Gem, out var owned);
        wallets.gemsTxts = [.. wallets.gemsTxts, owned];
        var offer = gems.Add<ButtonOpenGemsStore>();
        offer.notificationContent = MenuButtons.Badge(gems);
        offer.notificationCountText = offer.notificationContent.Below<UiText>(inactive: true);

        var tickets = Purse(canvas, "TicketPurse", 1, ToolIcons.Ticket, out owned);
        wallets.ticketsTxts = [.. wallets.ticketsTxts, owned];
        tickets.Add<ButtonOpenTicketsStore>();
    }

    private static SceneObject Purse(SceneObject canvas, string name, int side, Sprite icon, out UiText owned)
    {
        var purse = Ui.Button(canvas, name, Place.Top(Middle + side * (Width + Gap) / 2, 62, Width, 78), ScreenLook.Pill).Object;
        owned = Sheet.Sum(purse, Place.Fill(), 44, icon);
        ScreenLook.Slide(purse, GuiRectAnim.AnimDirection.up).hideImmediatelyAtAwake = true;
        var element = purse.Add<CommonBoardElement>();
        element.showOnBoards = [Board.playMenu];
        element.showFromGameAttempts = 3;
        return purse;
    }
}
