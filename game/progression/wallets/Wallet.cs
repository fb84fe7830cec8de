using System.Globalization;

namespace Game;

/// <summary>
/// One currency. The live amount is what adds, spends and checks work on; the stored one follows when it is saved.
/// </summary>
internal sealed class Wallet(string name, string storeKey, CoinsChangedDelegate raiseChanged)
{
    private bool _isReady;
    private uint _stored;

    /// <summary>The value of an old whole-number key that counts while there is no text; none for currencies without one.</summary>
    public string? OldKey { get; init; }

    /// <summary>The extreme mode has an amount of its own.</summary>
    public bool IsSplitByMode { get; init; }

    public UiText?[] Texts { get; set; } = [];

    /// <summary>The panel of each text.</summary>
    public GuiRectAnim?[] Panels { get; set; } = [];

    /// <summary>The text that pops at the moment.</summary>
    public Routine? Pop { get; set; }

    /// <summary>The live amount has begun with the stored one.</summary>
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

    /// <summary>An amount that had outgrown the old key reads as a negative number.</summary>
    private void ReadOld(string key, int old)
    {
        _stored = unchecked((uint)old);
        if (old < 0)
            Preferences.Set(key, Format(_stored));
    }

    /// <summary>Begins anew at nothing; the next read takes what is stored.</summary>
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

    /// <summary>The last text whose panel is on the screen.</summary>
    public UiText? LastShownText()
    {
        for (var i = Math.Min(Texts.Length, Panels.Length) - 1; i >= 0; i--)
            if (Panels[i] != null && Panels[i]!.show)
                return Texts[i].OrNone();
        return null;
    }

    /// <summary>Where the first counter on the screen is.</summary>
    public Vector2 CounterPosition()
    {
        foreach (var text in Texts)
            if (text != null && text.Above<GuiRectAnim>() is { show: true })
                return new Vector2(text.Transform.Position.X, text.Transform.Position.Y);
        return Vector2.Zero;
    }
}
