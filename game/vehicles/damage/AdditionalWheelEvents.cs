namespace Game;

/// <summary>Events that are raised when the vehicle loses the first or the second wheel of an axle.</summary>
public sealed class AdditionalWheelEvents
{
    public SceneEvent FrontFirstWheelEvent = new();
    public SceneEvent FrontSecondWheelEvent = new();
    public SceneEvent RearFirstWheelEvent = new();
    public SceneEvent RearSecondWheelEvent = new();

    public void OnFrontWheel(int index) => Raise(index, FrontFirstWheelEvent, FrontSecondWheelEvent);

    public void OnRearWheel(int index) => Raise(index, RearFirstWheelEvent, RearSecondWheelEvent);

    private static void Raise(int index, SceneEvent first, SceneEvent second)
    {
        if (index == 0)
            first.Raise();
        else if (index == 1)
            second.Raise();
    }
}
