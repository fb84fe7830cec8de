/*
 * Empty interface that BehaviourHostService implements, so that lookups by this type still work.
 */
namespace Palvane.Engine;

[Obsolete("Use IBehaviourHostService.")]
public interface BehaviourHost;
