namespace Palvane.Config;

/// <summary>Is notified when a patch has changed it.</summary>
public interface IExternalUpdateNotifier
{
    void UpdatedExternally();
}
