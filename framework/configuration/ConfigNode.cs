using System.Runtime.Serialization;

namespace Palvane.Config;

/// <summary>
/// Base of the typed nodes of the configuration document. Its public fields are read by name; what the document lacks keeps its
/// default.
/// </summary>
public abstract class ConfigNode : DataAsset, IDeserializationCallback, IExternalUpdateController, IExternalUpdateNotifier
{
    /// <summary>A patch has changed the fields.</summary>
    public event Action? UpdatedExternally;

    /// <summary>Where the node stands in the document.</summary>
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
    /// Gives a value to fields that hold none, after reading and after a patch: the document may say "null" for anything, and a
    /// patch sets to none what an earlier one had added.
    /// </summary>
    protected virtual void FillGaps()
    {
    }

    /// <summary>The fields have been read.</summary>
    protected virtual void OnDeserialization()
    {
    }

    protected virtual void OnContentExternallyUpdated()
    {
    }
}
