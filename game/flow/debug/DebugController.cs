namespace Game;

/// <summary>The switches of the hidden debug panel. The switches keep their state until the program ends, and are never saved.</summary>
public static class DebugController
{
    private static readonly bool[] DebugValues = [false, true, false];

    public static event Action<DebugValueType, bool>? DebugValueChangedEvent;
    public static event Action<bool>? DebugStateChangedEvent;

    public static bool IsDebugEnabled { get; private set; }

    public static bool GetDebugValue(DebugValueType type) => type != DebugValueType.LENGTH && DebugValues[(int)type];

    public static void SetDebugValue(DebugValueType type, bool value)
    {
        if (type == DebugValueType.LENGTH || DebugValues[(int)type] == value)
            return;
        DebugValues[(int)type] = value;
        DebugValueChangedEvent?.Invoke(type, value);
    }

    public static void ChangeDebugState(bool state)
    {
        if (IsDebugEnabled == state)
            return;
        IsDebugEnabled = state;
        DebugStateChangedEvent?.Invoke(state);
    }

    /// <summary>Turns the debug mode off and tells all listeners the state of each switch.</summary>
    public static void Init()
    {
        IsDebugEnabled = false;
        DebugStateChangedEvent?.Invoke(false);
        for (var type = DebugValueType.MARKETING_BUILD; type < DebugValueType.LENGTH; type++)
            DebugValueChangedEvent?.Invoke(type, DebugValues[(int)type]);
    }
}
