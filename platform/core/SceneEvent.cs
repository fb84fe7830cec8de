namespace Stage;

/// <summary>An event whose calls are stored with the scene. These calls run first, then the listeners that code has added.</summary>
public sealed class SceneEvent : SceneCalls<Action>
{
    public void Raise()
    {
        var listeners = Listeners;
        Run(Bound, null);
        foreach (var listener in listeners)
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                EngineLog.Failure(listener.Target as EngineObject, error);
            }
        }
    }

    private protected override SceneCalls<Action> MakeEmpty() => new SceneEvent();
}
