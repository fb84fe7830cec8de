namespace Palvane;

/// <summary>The value that a command writes into a stored property.</summary>
public abstract class SetPropertyParam<T> : EventParameterComponent
{
    public string propertyKey = "";
    public T propertyValue = default!;
}
