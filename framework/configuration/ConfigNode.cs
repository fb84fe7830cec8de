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

    /// <summary>Path of the node in the document.</summary>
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
    /// Sets fields that are null, after reading and after each patch. The document can set anything to "null", and a patch sets fields
    /// to null to remove what an earlier patch had added.
    /// </summary>
    protected virtual void FillGaps()
    {
    }

    /// <summary>Called when the fields have been read.</summary>
    protected virtual void OnDeserialization()
    {
    }

    protected virtual void OnContentExternallyUpdated()
    {
    }
}
