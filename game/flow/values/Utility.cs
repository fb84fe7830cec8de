namespace Game;

public static class Utility
{
    /// <summary>Calls once after that much game time, unless the behaviour's object goes inactive before.</summary>
    public static void Invoke(this Component mb, Action f, float delay) => mb.StartRoutine(WaitAndCall(f, delay));

    private static IEnumerator WaitAndCall(Action f, float delay)
    {
        yield return Wait.Seconds(delay);
        f();
    }
}
