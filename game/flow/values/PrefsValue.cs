namespace Game;

/// <summary>
/// A stored value that is read once and written only when it changes. Use only the property that has the type of the default value.
/// </summary>
public sealed class PrefsValue
{
    private const int NotRead = -1;

    private int _int = NotRead;
    private float _float = NotRead;
    private string _string = "";

    public PrefsValue(string prefsName, int defaultValue)
    {
        PrefsName = prefsName;
        DefaultIntValue = defaultValue;
    }

    public PrefsValue(string prefsName, bool defaultValue)
        : this(prefsName, defaultValue ? 1 : 0)
    {
    }

    public PrefsValue(string prefsName, float defaultValue)
    {
        PrefsName = prefsName;
        DefaultFloatValue = defaultValue;
    }

    public PrefsValue(string prefsName, string defaultValue)
    {
        PrefsName = prefsName;
        DefaultStringValue = defaultValue;
    }

    public string PrefsName { get; set; }
    public int DefaultIntValue { get; set; }
    public float DefaultFloatValue { get; set; }
    public string DefaultStringValue { get; set; } = "";

    public int ValueInt
    {
        get
        {
            if (_int == NotRead)
                _int = Preferences.Get(PrefsName, DefaultIntValue);
            return _int;
        }
        set
        {
            if (ValueInt == value)
                return;
            _int = value;
            Preferences.Set(PrefsName, value);
        }
    }

    public bool ValueBool
    {
        get => ValueInt == 1;
        set => ValueInt = value ? 1 : 0;
    }

    public float ValueFloat
    {
        get
        {
            if (_float == NotRead)
                _float = Preferences.Get(PrefsName, DefaultFloatValue);
            return _float;
        }
        set
        {
            if (ValueFloat == value)
                return;
            _float = value;
            Preferences.Set(PrefsName, value);
        }
    }

    public string ValueString
    {
        get
        {
            if (_string.Length == 0)
                _string = Preferences.Get(PrefsName, DefaultStringValue);
            return _string;
        }
        set
        {
            if (ValueString == value)
                return;
            _string = value;
            Preferences.Set(PrefsName, value);
        }
    }

    public int GetInt(int defaultValue)
    {
        DefaultIntValue = defaultValue;
        return ValueInt;
    }

    public void SetInt(int value) => ValueInt = value;

    public bool GetBool(bool defaultValue) => GetInt(defaultValue ? 1 : 0) == 1;

    public void SetBool(bool value) => ValueBool = value;

    public float GetFloat(float defaultValue)
    {
        DefaultFloatValue = defaultValue;
        return ValueFloat;
    }

    public void SetFloat(float value) => ValueFloat = value;

    public string GetString(string defaultValue)
    {
        DefaultStringValue = defaultValue;
        return ValueString;
    }

    public void SetString(string value) => ValueString = value;
}
