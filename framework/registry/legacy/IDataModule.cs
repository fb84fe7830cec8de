/*
 * Adds no members, so an implementing class is also an IDataService.
 */
namespace Palvane;

[Obsolete("Use IDataService.")]
public interface IDataModule : IDataService;
