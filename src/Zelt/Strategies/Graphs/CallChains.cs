namespace Strategies;

/// <summary>Follows what nodes call before their own calls are over, and reports each port through which that would never end.</summary>
/// <param name="report">Gets the node, the port and what is wrong with it.</param>
internal sealed class CallChains(Func<BaseDecisionNode, string> nameOf, Action<BaseDecisionNode, string, string> report)
{
    /// <summary>
    /// No chain has more nodes: each waits on the stack until those behind it are done, and an overflow would take the whole program
    /// with it.
    /// </summary>
    private const int Longest = 250;

    private readonly Dictionary<BaseDecisionNode, int> lengths = [];
    private readonly List<BaseDecisionNode> way = [];

    /// <summary>Whether a chain has come to this node.</summary>
    public bool Contains(BaseDecisionNode node) => lengths.ContainsKey(node);

    /// <summary>Gives the length of the longest chain that begins with the node.</summary>
    public int Follow(BaseDecisionNode node)
    {
        if (lengths.TryGetValue(node, out var length))
            return length;
        if (way.Count == Longest)
            return Longest;

        way.Add(node);
        foreach (var port in Connections.GetConnectionFields(node.GetType()))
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
