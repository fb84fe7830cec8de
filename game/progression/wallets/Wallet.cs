using System.Globalization;

namespace Game;

/// <summary>The player's amount of one currency. Payments change the current amount, which is stored later.</summary>
internal sealed class Wallet(string name, string storeKey, CoinsChangedDelegate raiseChanged)
{
    private bool _isReady;
    private uint _stored;

    /// <summary>
    /// Key under which older versions saved the amount as an integer. It is read if no amount has been saved as text yet. Null for
    /// currencies that never had such a key.
    /// </summary>
    public string? OldKey { get; init; }

    /// <summary>Whether the game's extreme mode has a separate amount of this currency.</summary>
    public bool IsSplitByMode { get; init; }

    public UiText?[] Texts { get; set; } = [];

    /// <summary>The panels around <see cref="Texts"/>, in the same order.</summary>
    public GuiRectAnim?[] Panels { get; set; } = [];

    /// <summary>The running animation in which the displayed amount briefly grows.</summary>
    public Routine? Pop { get; set; }

    /// <summary>Whether the current amount has been loaded from the stored one.</summary>
    public bool IsFilled { get; set; }

    public uint Live { get; private set; }

    public uint Old { get; private set; }

    public uint Stored
    {
        get
        {
            Read();
            return _stored;
        }
        set
        {
            Read();
            if (_stored == value)
                return;
            _stored = value;
            Preferences.Set(Key(storeKey), Format(value));
        }
    }

    private string Key(string key) => IsSplitByMode && ExtremeModeController.IsExtreme ? key + "E" : key;

    private static string Format(uint value) => value.ToString(CultureInfo.InvariantCulture);

    public void Read()
    {
        if (_isReady)
            return;
        _isReady = true;
        var key = Key(storeKey);
        if (Preferences.Has(key))
            _stored = uint.TryParse(Preferences.Get(key, ""), NumberStyles.None, CultureInfo.InvariantCulture, out var value) ? value : 0;
        else if (OldKey is { } oldKey)
            ReadOld(key, Preferences.Get(Key(oldKey), 0));
        else
            Preferences.Set(key, Format(_stored = 0));
    }

    /// <summary>Reads an amount saved by an older version, where very large amounts are stored as negative numbers.</summary>
    private void ReadOld(string key, int old)
    {
        _stored = unchecked((uint)old);
        if (old < 0)
            Preferences.Set(key, Format(_stored));
    }

    /// <summary>Discards the current amount, so that the next read loads the stored one.</summary>
    public void Forget()
    {
        _isReady = IsFilled = false;
        _stored = Live = Old = 0;
    }

    public void Add(uint amount)
    {
        Old = Live;
        Live = amount > uint.MaxValue - Live ? uint.MaxValue : Live + amount;
        ShowAmount();
    }

    public void Take(uint amount)
    {
        Old = Live;
        if (amount > Live)
            EngineLog.Error(name + " VALUE ABOVE MIN! SET 0!");
        Live = amount > Live ? 0 : Live - amount;
        ShowAmount();
    }

    public void Save() => Stored = Live;

    public void RaiseChanged() => raiseChanged(Old, Live);

    private void ShowAmount()
    {
        var text = AmountText.Of(Live);
        foreach (var shown in Texts)
            shown.OrNone()?.Text = text;
    }

    /// <summary>Returns the text that shows the amount in the last visible panel.</summary>
    public UiText? LastShownText()
    {
        for (var i = Math.Min(Texts.Length, Panels.Length) - 1; i >= 0; i--)
            if (Panels[i] != null && Panels[i]!.show)
                return Texts[i].OrNone();
        return null;
    }

    /// <summary>Position of the first visible text that shows the amount.</summary>
    public Vector2 CounterPosition()
    {
        foreach (var text in Texts)
            if (text != null && text.Above<GuiRectAnim>() is { show: true })
                return new Vector2(text.Transform.Position.X, text.Transform.Position.Y);
        return Vector2.Zero;
    }
}
