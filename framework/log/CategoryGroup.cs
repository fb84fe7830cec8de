/*
 * A named list of log filters, which LoggerConfiguratorConfigNode joins with its others.
 */
using Palvane.FilteredLogger;

namespace Palvane.FilteredLoggerConfigurator;

public class CategoryGroup
{
    public string name = "New Group";
    public List<CategoryConfig> categories = [];

    public CategoryGroup()
    {
    }

    public CategoryGroup(string name) => this.name = name;
}
