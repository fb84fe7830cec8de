/*
 * Uses the given class as the service and identifies it by its first interface marked with
 * ServiceIdentifyingTypeAttribute, or by the class itself if none is marked.
 */
using Palvane.Utility;

namespace Palvane.Initialization;

/// <summary>A service with a fixed class.</summary>
public sealed class TypeCoreServiceInitializer : CoreServiceInitializer
{
    public TypeCoreServiceInitializer(Type serviceType)
    {
        ServiceType = serviceType;
        ServiceIdentifyingType =
            Array.Find(serviceType.GetInterfaces(), static type => type.IsDefined(typeof(ServiceIdentifyingTypeAttribute), inherit: false))
            ?? serviceType;
        ReadDeclarations();
    }
}
