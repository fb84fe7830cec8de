using Palvane;

namespace Game;

/// <summary>The game's own service in the framework. It only logs when it starts and stops.</summary>
public class MultiProjectService : CoreService
{
    protected override void Initialize() => Log.Info("MultiProjectService is initialized.");

    protected override void Deinitialize() => Log.Info("MultiProjectService is deinitialized.");
}
