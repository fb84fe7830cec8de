namespace Palvane;

[AttributeUsage(AttributeTargets.Interface | AttributeTargets.Class, Inherited = false)]
public sealed class ServiceInitializationConfigurationAttribute : Attribute
{
    /// <summary>A failed start of the service stops the whole start-up.</summary>
    public bool FailCoreInitializationOnServiceInitializationFail { get; set; }
}
