namespace Palvane.Config;

/// <summary>May refuse changes that come with a patch.</summary>
public interface IExternalUpdateController
{
    bool WantsExternalUpdates { get; }
}
