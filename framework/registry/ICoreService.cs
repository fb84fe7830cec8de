namespace Palvane;

/// <summary>Marks classes and interfaces of services, so that the registry finds them.</summary>
public interface ICoreService : ICoreServiceBase;
