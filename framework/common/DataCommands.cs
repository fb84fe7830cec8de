namespace Palvane;

/// <summary>Commands for events that are bound in a scene. Without a data service, nothing is stored.</summary>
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
