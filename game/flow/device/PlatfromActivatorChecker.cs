namespace Game;

/// <summary>Makes all platform objects of the scene check the platform again.</summary>
public sealed class PlatfromActivatorChecker : Component
{
    protected override void OnFirstFrame()
    {
        foreach (var activator in Search.All<PlatformActivator>())
            activator.Check();
    }
}
