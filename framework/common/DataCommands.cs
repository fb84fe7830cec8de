namespace Palvane;

/// <summary>Commands that a scene can bind to its events. They store a value, or do nothing if there is no data service.</summary>
public static class DataCommands
{
    [EventMethod]
    public static void SetStringProperty(SetStringPropertyParam propertyParam) => Set(propertyParam);

    [EventMethod]
    public static void SetBoolProperty(SetBoolPropertyParam propertyParam) => Set(propertyParam);

    private static void Set<T>(SetPropertyParam<T> param)
    {
        if (Core.Data is { } data)
            data.GetProperty<T>(param.propertyKey).Value = param.propertyValue;
    }
}
