/*
 * Adds no members, so an implementing class is also an IBehaviourHostService.
 */
namespace Palvane;

[Obsolete("Use IBehaviourHostService.")]
public interface IBehaviourHostModule : IBehaviourHostService;
