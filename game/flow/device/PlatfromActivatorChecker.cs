namespace Game;

/// <summary>Lets all platform objects of the scene check themselves at once.</summary>
public sealed class PlatfromActivatorChecker : Component
{
    protected override void OnFirstFrame()
    {
        foreach (var activator in Search.All<PlatformActivator>())
            activator.Check();
    }
}
