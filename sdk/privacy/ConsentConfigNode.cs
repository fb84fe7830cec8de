/*
 * Holds the list under the "consent" key from which ConsentService builds its views.
 */
using Palvane.Config;

namespace Palvane.Privacy;

public class ConsentConfigNode : ConfigNode
{
    public const string NodeKey = "consent";

    public List<ConsentTypeViewConfiguration>? consentTypeViewConfigurations = [];

    public override string Key => NodeKey;
}
