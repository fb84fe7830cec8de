namespace Palvane;

/// <summary>A property that can be read and written without knowing the type of its value.</summary>
public interface ISmartProperty
{
    object? Value { get; set; }

    event Action<ISmartProperty>? ValueChanged;
}
