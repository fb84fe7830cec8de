namespace Game;

/// <summary>
/// Repeats the check of every <see cref="PlatformActivator"/> in the scene, which removes objects that are not meant for Android.
/// </summary>
public sealed class PlatfromActivatorChecker : Component
{
    protected override void OnFirstFrame()
    {
        foreach (var activator in Search.All<PlatformActivator>())
            activator.Check();
    }
}
