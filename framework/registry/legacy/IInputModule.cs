/*
 * Adds no members, so an implementing class is also an IInputService.
 */
namespace Palvane;

[Obsolete("Use IInputService.")]
public interface IInputModule : IInputService;
