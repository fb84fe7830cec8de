namespace Palvane.Facebook;

/// <summary>Events for the social network.</summary>
[ServiceIdentifyingType]
public interface IFacebookService : ICoreService;
