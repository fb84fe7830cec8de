namespace Game;

/// <summary>Events for lost wheels: the first and the second one of each axle.</summary>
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
