namespace Palvane.Config;

/// <summary>An object that is notified when a configuration patch has changed it.</summary>
public interface IExternalUpdateNotifier
{
    void UpdatedExternally();
}
