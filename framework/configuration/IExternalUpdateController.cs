namespace Palvane.Config;

/// <summary>An object that can refuse changes by a configuration patch.</summary>
public interface IExternalUpdateController
{
    bool WantsExternalUpdates { get; }
}
