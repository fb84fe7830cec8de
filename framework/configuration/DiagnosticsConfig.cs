/*
 * Exposes the "diagnostics" node; throwExceptions stays true unless the document changes it.
 */
namespace Palvane.Config;

public class DiagnosticsConfig : ConfigNode
{
    public const string NodeKey = "diagnostics";

    public bool throwExceptions = true;

    public override string Key => NodeKey;
}
