namespace Game;

public static class Utility
{
    /// <summary>Calls the action once after the given game time, unless the component's object is deactivated before.</summary>
    public static void Invoke(this Component mb, Action f, float delay) => mb.StartRoutine(WaitAndCall(f, delay));

    private static IEnumerator WaitAndCall(Action f, float delay)
    {
        yield return Wait.Seconds(delay);
        f();
    }
}
