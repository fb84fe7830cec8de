namespace Palvane;

/// <summary>Base of every service class and service interface, by which the registry finds them.</summary>
public interface ICoreService : ICoreServiceBase;
