using System.Globalization;

namespace Game;

/// <summary>A list of integers. Each is stored under its own key and saved as soon as it changes.</summary>
public sealed class PrefsBackedArray(string keyPrefix, int length)
{
    public int Length => length;

    public int this[int index]
    {
        get => Preferences.Get(Key(index), 0);
        set
        {
            Preferences.Set(Key(index), value);
            Preferences.Flush();
        }
    }

    private string Key(int index)
    {
        if (index < 0 || index >= length)
            throw new IndexOutOfRangeException("Index out of range");
        return string.Format(CultureInfo.InvariantCulture, "{0}_{1}", keyPrefix, index);
    }
}
