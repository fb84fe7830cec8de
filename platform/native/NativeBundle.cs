using System.Globalization;

namespace Stage;

/// <summary>Named values that are passed to code outside the game, such as an advertising service.</summary>
public sealed class NativeBundle
{
    private readonly OrderedDictionary<string, object?> _values = [];

    public IReadOnlyDictionary<string, object?> Values => _values;

    public static NativeBundle Of<T>(IEnumerable<KeyValuePair<string, T>> values)
    {
        var bundle = new NativeBundle();
        foreach (var (key, value) in values)
            bundle.Put(key, value);
        return bundle;
    }

    public void Put(string key, object? value)
    {
        if (value is null or string or bool or int or long or float or double)
            _values[key] = value;
    }

    public override string ToString() =>
        string.Join(' ', _values.Select(static entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Key}={entry.Value}")));
}
