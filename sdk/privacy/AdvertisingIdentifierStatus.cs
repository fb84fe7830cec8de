/*
 * One answer about the advertising identifier; identifier and error may be null.
 */
namespace Palvane.Advertisements;

public sealed record AdvertisingIdentifierStatus(bool IsSupported, string? AdvertisingIdentifier, string? ErrorMessage);
