using System.Globalization;
using Utils.Localizations;

namespace GameContent;

/// <summary>The price of what the player can't pay yet is red, and a tap on it tells how many coins he still needs.</summary>
internal sealed class MissingCoins : Component
{
    public UpgradeButton upgrade = null!;
    public HitPointAnim note = null!;

    /// <summary>What the card is called. Both notes stand in its place for a while.</summary>
    public SceneObject heading = null!;

    /// <summary>Tells in the same place that something was bought. The last of the two counts.</summary>
    public HitPointAnim bought = null!;

    private uint Missing =>
        CoinsManager.Instance is { } wallets && upgrade.price > wallets.coinsValueFast ? (uint)upgrade.price - wallets.coinsValueFast : 0;

    protected override void FrameStep()
    {
        upgrade.coinValueTxt!.Color = Missing > 0 ? ScreenLook.RedLetters : Color.White;
        if (bought.Object.Active)
            note.Object.SetActive(false);
        heading.SetActive(!IsHere(note) && !IsHere(bought));
    }

    /// <summary>All cards share them.</summary>
    private bool IsHere(HitPointAnim told) => told.Object.Active && told.Object.Rect.AnchoredPosition.X == upgrade.notificationPos.X;

    public void Tell()
    {
        if (Missing == 0 || !upgrade.forCoins!.Active)
            return;
        bought.Object.SetActive(false);
        note.Show(
            upgrade.notificationPos,
            LocalizeString.GetStringFormat("coins_missing", "{0}", Missing.ToString("N0", CultureInfo.CurrentCulture)),
            false,
            false
        );
        // One that can be pressed shakes by itself.
        if (!upgrade.button!.Interactable)
            upgrade.PlayDontEnoughCoinsAnim(true);
    }
}
