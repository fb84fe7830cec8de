/*
 * Resolves the class of a service from its identifying interface: the constructor looks up the
 * interface's ServiceTypeKeyAttribute, then the class name in the configuration, then the
 * attribute's default. The result can be null, so code that uses ServiceType must allow for that.
 */
using Palvane.Utility;

namespace Palvane.Initialization;

/// <summary>A service whose class can be set in the configuration.</summary>
public sealed class TypeConfigurableCoreServiceInitializer : CoreServiceInitializer
{
    public TypeConfigurableCoreServiceInitializer(Type identifyingType, PropertyTree? config)
    {
        ServiceIdentifyingType = identifyingType;
        ServiceType = FindServiceType(identifyingType, config);
        // Without a class there is nothing to read declarations from.
        if (ServiceType is not null)
            ReadDeclarations();
    }

    private static Type? FindServiceType(Type identifyingType, PropertyTree? config)
    {
        if (GetDeclaration<ServiceTypeKeyAttribute>(identifyingType) is not { } declaration)
        {
            Log.ErrorFormat("Cannot Initialize Service of type {0}. No 'ServiceTypeKeyAttribute' found on it.", identifyingType.FullName);
            return null;
        }
        var configured = config?.GetProperty(declaration.TypeKey, null).Value;
        // A missing configuration, a missing key and an empty value all lead to the default class.
        // An empty default means that there is no class, which is not logged.
        if (string.IsNullOrEmpty(configured))
            return declaration.DefaultType.Length == 0 ? null : ReflectionUtility.GetType(declaration.DefaultType);
        var type = ReflectionUtility.GetType(configured);
        if (type is null)
        {
            Log.ErrorFormat(
                "The reflected type {0} was not found in Assembly. This might have happened because of namespace change. Please verify your 'Services Facade Config'",
                configured
            );
        }
        return type;
    }
}
