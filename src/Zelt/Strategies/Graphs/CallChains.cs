namespace Strategies;

/// <summary>Follows the chains of nodes that call each other, and reports each port that makes a chain endless or too long.</summary>
/// <param name="report">Gets the node, the port, and what is wrong with it.</param>
internal sealed class CallChains(Func<BaseDecisionNode, string> nameOf, Action<BaseDecisionNode, string, string> report)
{
    /// <summary>
    /// The largest number of nodes in a chain. Each node calls the next one, and a stack overflow would end the whole program.
    /// </summary>
    private const int Longest = 250;

    private readonly Dictionary<BaseDecisionNode, int> lengths = [];
    private readonly List<BaseDecisionNode> way = [];

    /// <summary>Whether a followed chain contains this node.</summary>
    public bool Contains(BaseDecisionNode node) => lengths.ContainsKey(node);

    /// <summary>Returns the length of the longest chain that starts with this node.</summary>
    public int Follow(BaseDecisionNode node)
    {
        if (lengths.TryGetValue(node, out var length))
            return length;
        if (way.Count == Longest)
            return Longest;

        way.Add(node);
        foreach (var port in Connections.GetPorts(node.GetType()))
        {
            if (port.IsDefined(typeof(LaterAttribute), false) || port.GetValue(node) is not BaseDecisionNode next)
                continue;

            if (way.IndexOf(next) is >= 0 and var start)
                report(node, port.Name, $"leads in a circle: {string.Join(" > ", way.Skip(start).Append(next).Select(nameOf))}");
            else if (Follow(next) is < Longest and var rest)
                length = Math.Max(length, rest);
            else
                report(node, port.Name, $"leads too far: {Longest} nodes may follow each other at most");
        }

        way.RemoveAt(way.Count - 1);
        return lengths[node] = length + 1;
    }
}
