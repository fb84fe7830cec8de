namespace Game;

/// <summary>The upgrade buttons of a menu. Reports their presses. Some of the buttons may be missing.</summary>
internal sealed class UpgradeRow
{
    /// <summary>
    /// While the player quickly buys upgrades, a button may turn into a video offer. A press on a video offer is ignored within this many
    /// seconds after the last purchase. Otherwise the player might start a video by mistake.
    /// </summary>
    private const double Rush = 1.2;

    private readonly UpgradeButton?[] _buttons;
    private readonly Action[] _presses;
    private double _pressedAt = double.NegativeInfinity;

    /// <param name="press">Called with the index of the pressed button in the row.</param>
    public UpgradeRow(UpgradeButton?[] buttons, Action<int> press)
    {
        _buttons = buttons;
        _presses = new Action[buttons.Length];
        for (var i = 0; i < buttons.Length; i++)
        {
            var index = i;
            _presses[i] = () =>
            {
                if (IsMeant(index))
                    press(index);
            };
            buttons[i].OrNone()?.OnButtonAction += _presses[i];
        }
    }

    private bool IsMeant(int index)
    {
        var isForCoins = _buttons[index]!.state is UpgradeButton.State.forCoins or UpgradeButton.State.customizeForCoins;
        if (!isForCoins && Time.RealNow - _pressedAt <= Rush)
            return false;
        _pressedAt = Time.RealNow;
        return true;
    }

    public void Release()
    {
        for (var i = 0; i < _buttons.Length; i++)
            _buttons[i].OrNone()?.OnButtonAction -= _presses[i];
    }

    /// <summary>Keeps one of the video offers, selected at random, and clears the others.</summary>
    public static void KeepOne(bool[] offers)
    {
        var chosen = Chance.Range(0, offers.Length);
        while (!offers[chosen])
            chosen = Chance.Range(0, offers.Length);
        Array.Clear(offers);
        offers[chosen] = true;
    }
}
