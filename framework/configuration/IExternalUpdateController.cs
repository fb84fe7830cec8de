namespace Palvane.Config;

/// <summary>Can refuse changes from a patch.</summary>
public interface IExternalUpdateController
{
    bool WantsExternalUpdates { get; }
}
