namespace Palvane.Privacy;

/// <summary>The player's consent to the use of data.</summary>
[ServiceIdentifyingType]
public interface IConsentService : ICoreService;
