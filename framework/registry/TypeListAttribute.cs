namespace Palvane;

/// <summary>Base of attributes that list types by their full names.</summary>
public abstract class TypeListAttribute : Attribute
{
    private protected TypeListAttribute(IReadOnlyList<string> names) => Names = names;

    private protected TypeListAttribute(Type[] types) => Names = [.. types.Select(static type => type.FullName!)];

    internal IReadOnlyList<string> Names { get; }
}
