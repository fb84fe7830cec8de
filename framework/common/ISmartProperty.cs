namespace Palvane;

/// <summary>A property whose type the holder doesn't know.</summary>
public interface ISmartProperty
{
    object? Value { get; set; }

    event Action<ISmartProperty>? ValueChanged;
}
