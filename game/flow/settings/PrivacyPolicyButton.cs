/*
 * Supplies the privacy policy address when LegalButton finds urlToOpen empty.
 */
using Palvane.Metadata;

namespace Game;

public sealed class PrivacyPolicyButton : LegalButton
{
    protected override string AddressFrom(IApplicationMetadataService service) => service.GetPrivacyPolicyUrl();
}
