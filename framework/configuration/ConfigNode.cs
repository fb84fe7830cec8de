using System.Runtime.Serialization;

namespace Palvane.Config;

/// <summary>
/// Base of the typed nodes of the configuration document. Public fields are read by their names, and fields that the document does not
/// contain keep their defaults.
/// </summary>
public abstract class ConfigNode : DataAsset, IDeserializationCallback, IExternalUpdateController, IExternalUpdateNotifier
{
    /// <summary>Raised when a patch has changed the fields.</summary>
    public event Action? UpdatedExternally;

    /// <summary>Path of the node in the configuration document.</summary>
    public abstract string Key { get; }

    public virtual bool WantsExternalUpdates => true;

    void IDeserializationCallback.OnDeserialization(object? sender)
    {
        FillGaps();
        OnDeserialization();
    }

    void IExternalUpdateNotifier.UpdatedExternally()
    {
        FillGaps();
        OnContentExternallyUpdated();
        UpdatedExternally?.Invoke();
    }

    /// <summary>
    /// Gives fields that are null their default values. Called after reading and after each patch, because the document can set any field
    /// to "null".
    /// </summary>
    protected virtual void FillGaps()
    {
    }

    /// <summary>Called when the fields have been read from the configuration document.</summary>
    protected virtual void OnDeserialization()
    {
    }

    protected virtual void OnContentExternallyUpdated()
    {
    }
}
