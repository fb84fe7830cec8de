namespace Palvane;

/// <summary>A property for holders that don't know its type.</summary>
public interface ISmartProperty
{
    object? Value { get; set; }

    event Action<ISmartProperty>? ValueChanged;
}
