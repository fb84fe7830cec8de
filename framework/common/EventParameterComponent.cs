namespace Palvane;

/// <summary>Carries the argument of a command that a scene binds to an event.</summary>
public abstract class EventParameterComponent : Component
{
    public EngineObject? eventHost;
}
