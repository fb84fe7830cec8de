namespace Palvane.Config;

/// <summary>Hears that a patch changed it.</summary>
public interface IExternalUpdateNotifier
{
    void UpdatedExternally();
}
