namespace Game;

/// <summary>Listens to the upgrade buttons of a menu, of which some may be missing.</summary>
internal sealed class UpgradeRow
{
    /// <summary>
    /// Seconds after a press: whoever buys one level after another does not mean the video that the last coins leave in its
    /// place.
    /// </summary>
    private const double Rush = 1.2;

    private readonly UpgradeButton?[] _buttons;
    private readonly Action[] _presses;
    private double _pressedAt = double.NegativeInfinity;

    /// <param name="press">Takes the place of the pressed button in the row.</param>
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
        var pause = Time.RealNow - _pressedAt;
        _pressedAt = Time.RealNow;
        return pause > Rush || _buttons[index]!.state is UpgradeButton.State.forCoins or UpgradeButton.State.customizeForCoins;
    }

    public void Release()
    {
        for (var i = 0; i < _buttons.Length; i++)
            _buttons[i].OrNone()?.OnButtonAction -= _presses[i];
    }

    /// <summary>Leaves one of the offered upgrades, drawn by lot.</summary>
    public static void KeepOne(bool[] offers)
    {
        var chosen = Chance.Range(0, offers.Length);
        while (!offers[chosen])
            chosen = Chance.Range(0, offers.Length);
        Array.Clear(offers);
        offers[chosen] = true;
    }
}
