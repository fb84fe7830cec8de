namespace Palvane;

/// <summary>What the registry looks for: every service class and every service interface derives from it.</summary>
public interface ICoreService : ICoreServiceBase;
