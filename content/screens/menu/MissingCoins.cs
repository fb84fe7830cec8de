using System.Globalization;
using Utils.Localizations;

namespace GameContent;

/// <summary>
/// Shows the price of an upgrade in red while the player can't afford it. A tap then shows how many coins are
/// missing.
/// </summary>
internal sealed class MissingCoins : Component
{
    public UpgradeButton upgrade = null!;
    public HitPointAnim note = null!;

    /// <summary>Name of the upgrade on its card. Notes about missing coins and about a purchase replace it for a moment.</summary>
    public SceneObject heading = null!;

    /// <summary>
    /// The note that something was bought. It appears in the same place as the note about missing coins, and the later of the two
    /// replaces the earlier one.
    /// </summary>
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

    /// <summary>
    /// Whether the given note is now shown on this upgrade's card. All cards share one note of each kind, which moves from card to card.
    /// </summary>
    private bool IsHere(HitPointAnim told) => told.Object.Active && told.Object.Rect.AnchoredPosition.X == upgrade.notificationPos.X;

    public void ShowMissing()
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
        // Shake the card only if its button is disabled. Enabled buttons already shake when they are pressed.
        if (!upgrade.button!.Interactable)
            upgrade.PlayDontEnoughCoinsAnim(true);
    }
}
