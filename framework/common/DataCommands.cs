namespace Palvane;

/// <summary>
/// Commands that a scene can bind to its events. Each command stores a value. Without a data service, the commands do nothing.
/// </summary>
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
