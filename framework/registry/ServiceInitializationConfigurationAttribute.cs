namespace Palvane;

[AttributeUsage(AttributeTargets.Interface | AttributeTargets.Class, Inherited = false)]
public sealed class ServiceInitializationConfigurationAttribute : Attribute
{
    /// <summary>Whether a failed start of this service stops the whole start-up.</summary>
    public bool FailCoreInitializationOnServiceInitializationFail { get; set; }
}
